import { Suspense, type ComponentProps } from 'react'
import { KycCameraCaptureScreen } from '../../capture'
import { KycProcessingScreen } from '../../pages'

/** The camera, whose code loads when it is first needed. */
export const CameraPage = (props: ComponentProps<typeof KycCameraCaptureScreen>) => (
  <Suspense fallback={<KycProcessingScreen title={props.title} />}>
    <KycCameraCaptureScreen {...props} />
  </Suspense>
)
