import { useCameraQuestion } from '../../hosted'
import { KycProcessingScreen } from '../../pages'

/** Asks for the camera, once. Whatever the answer is, it leads on. */
export function CameraQuestion({ title, onAnswer }: { title: string; onAnswer: (isGranted: boolean) => void }) {
  useCameraQuestion((permission) => onAnswer(permission === 'granted'))
  return <KycProcessingScreen title={title} />
}
