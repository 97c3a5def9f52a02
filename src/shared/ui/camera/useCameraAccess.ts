import { useCameraPermission } from '@/shared/native-safe/camera';

import { avisarDialogo } from '../feedback/dialogos';

/** The camera's permission. Where the device has no settings to open, a dialog says what is to be done. */
export function useCameraAccess() {
  const permission = useCameraPermission();
  return { ...permission, askOrOpenSettings: () => permission.askOrOpenSettings(avisarDialogo) };
}
