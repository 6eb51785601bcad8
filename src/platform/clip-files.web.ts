// Some browsers cannot read what phones play.
export { default as cardTopUpHint } from '../../assets/video/card-top-up-hint.webm'
export { default as onboardingHero } from '../../assets/video/onboarding-hero.webm'
