import { laterOn, Refusal, type Area } from '../area'

export type SwapOrder = {
  orderId: string
  /** The owner's id. */
  person: string
  status: string
  failureReason?: string
  /** The id of the movement. */
  transactionId?: string
  toToken: string
  toAmount: string
  fees: { platformToken: string; providerToken: string }
}

declare module '../world' {
  interface Common {
    swapOrders: SwapOrder[]
  }
}

const shown = ({ person: _, ...order }: SwapOrder) => order

const notYet = laterOn('Exchanges are not open yet.')

export const exchange: Area = {
  begin(common) {
    common.swapOrders = []
  },
  calls: {
    'POST /swap/quote': notYet,
    'POST /swap/prepare': notYet,
    'POST /swap/submit': notYet,
    'GET /swap/orders': ({ world, person }) => ({ orders: world.common.swapOrders.filter((order) => order.person === person.id).map(shown) }),
    'GET /swap/orders/:orderId': ({ world, person, params }) => {
      const order = world.common.swapOrders.find((one) => one.orderId === params.orderId && one.person === person.id)
      if (!order) throw new Refusal(404, 'There is no such exchange.')
      return shown(order)
    },
  },
}
