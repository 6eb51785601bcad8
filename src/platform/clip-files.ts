export { default as onboardingHero } from '../../assets/video/onboarding-hero.mp4'
