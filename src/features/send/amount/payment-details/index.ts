export { PaymentDetailsModal, type PaymentDetail } from './PaymentDetailsModal'
