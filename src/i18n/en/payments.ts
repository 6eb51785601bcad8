/**
 * Builds payment outcome messages in two stages: a phrase from names is filled first, then placed
 * in the payment slot of an outcome. For example, "card top-up of $20 from 14:05" gives "Your card
 * top-up of $20 from 14:05 went through."
 */
export default {
  wentThrough: 'Your {{payment}} went through. Nothing more was sent.',
  onItsWay: 'Your {{payment}} is on its way. Nothing more was sent.',
  stoppedHalfway: 'Your {{payment}} stopped halfway. The money went to your wallet as USD. Nothing more was sent.',
  unknown: 'We don’t know yet whether your {{payment}} went through. Try again and we will check. Nothing will be sent twice.',
  names: {
    payment: '{{amount}} to {{name}} from {{time}}',
    exchange: 'exchange of {{amount}} for {{name}} from {{time}}',
    topUp: 'card top-up of {{amount}} from {{time}}',
    withdrawal: 'card withdrawal of {{amount}} from {{time}}',
  },
}
