/** The issuer's own, in the order of the list. They travel as they are. */
export const RAIN_OCCUPATION_CODES = [
  ...(['SELFEMP', 'STUDENT', 'RETIRED', 'UNEMPLO', '11-1021', '11-2021', '11-2022', '11-3021', '11-3121', '13-1111'] as const),
  ...(['13-1161', '13-2011', '13-2051', '15-1132', '15-1131', '15-1134', '15-1121', '15-1122', '15-1142', '15-1199'] as const),
  ...(['17-1011', '17-2051', '17-2071', '17-2141', '23-1011', '25-2021', '25-1199', '29-1141', '29-1062', '29-1021'] as const),
  ...(['29-1051', '31-9092', '27-1024', '27-3043', '27-3031', '27-4021', '35-1011', '35-3031', '39-5012', '41-2031'] as const),
  ...(['41-4012', '43-4051', '43-6014', '47-2031', '47-2111', '47-2152', '49-3023', '53-3032', '53-3041', 'OTHERXX'] as const),
]

/** People read the text of `id`, the issuer gets `value`. */
export const RAIN_ACCOUNT_PURPOSES = [
  { id: 'personal', value: 'Personal spending' },
  { id: 'travel', value: 'Travel' },
  { id: 'online', value: 'Online purchases' },
  { id: 'bills', value: 'Bills and subscriptions' },
  { id: 'business', value: 'Business expenses' },
] as const
