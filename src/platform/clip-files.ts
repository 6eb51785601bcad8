export { default as cardTopUpHint } from '../../assets/video/card-top-up-hint.mp4'
export { default as onboardingHero } from '../../assets/video/onboarding-hero.mp4'
