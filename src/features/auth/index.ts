export { SplashScreenController } from '@/navigation'
export { consumeIssueCardOnHome, getPasscodeForBoot, getPasscodeLocally, markIssueCardOnHome, rewriteAuthReturnPath, useSession } from '@/session'
