export {
  formatMoneyAmount as formatPortfolioAmount,
  formatMoneyHoldingPrimary as formatPortfolioHoldingPrimary,
  formatMoneyPercent as formatPortfolioPercent,
  formatMoneyTotal as formatPortfolioTotal,
  formatTokenAmount as formatPortfolioTokenAmount,
} from '@/money'
