// Some browsers cannot read what phones play.
export { default as onboardingHero } from '../../assets/video/onboarding-hero.webm'
