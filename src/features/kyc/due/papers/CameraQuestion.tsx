import { KycProcessingScreen } from '../../pages'
import { useCameraQuestion } from '../../use-camera-question'

/** Asks for the camera, once. Whatever the answer is, it leads on. */
export function CameraQuestion({ title, onAnswer }: { title: string; onAnswer: (isGranted: boolean) => void }) {
  useCameraQuestion((permission) => onAnswer(permission === 'granted'))
  return <KycProcessingScreen title={title} />
}
