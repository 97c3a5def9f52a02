/*
 * Takes the scanner through two photos, the first unreadable and the second read and corrected by
 * hand, and checks what is handed on and which file is deleted. Camera, text recognition and
 * deletion are mocked, while the scanner's own steps and the reading of the card's text run for
 * real.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect as mockUseEffect } from 'react';

import { DNI_REVERSO } from '@/features/identity-scan/rules/textosDeTarjetas';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { recognizeText } from '@/shared/native-safe/text-recognition';

import { DniScanner } from './DniScanner';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only when
 * their names start with "mock"; hence also `mockUseEffect`.
 */
const mockTakePhoto = jest.fn();
jest.mock('@/shared/native-safe/camera', () => ({
  useCameraPermission: () => ({ granted: true }),
  // Stands in for the preview: it fills the ref that the shutter calls, and reports itself ready
  // after rendering, as the button is disabled until then.
  CameraPreview({ ref, onReady }: { ref: { current: object }; onReady: () => void }) {
    ref.current = { takePhoto: mockTakePhoto };
    mockUseEffect(() => onReady(), [onReady]);
    return null;
  },
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/shared/native-safe/text-recognition');
jest.mock('@/shared/native-safe/files/deleteTemporary');

/**
 * The async `act` lets the promises behind a press settle before the next step looks at the
 * screen.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

it('hands on what was read and corrected with its photo, and keeps no other photo', async () => {
  const onScanComplete = jest.fn();
  mockTakePhoto.mockResolvedValueOnce({ uri: 'foto-1' }).mockResolvedValueOnce({ uri: 'foto-2' });
  const recognize = jest.mocked(recognizeText);
  recognize.mockResolvedValueOnce({ status: 'done', text: '' });
  recognize.mockResolvedValueOnce({ status: 'done', text: DNI_REVERSO });
  const scanner = render(
    <DniScanner studentName="Carmen Española" onScanComplete={onScanComplete} onCancel={jest.fn()} />,
  );
  await press('Hacer la foto');
  expect(screen.getByText('No se detectaron datos - introduce manualmente')).toBeTruthy();
  await press('Volver a escanear');
  await press('Hacer la foto');
  // Lower case and outer spaces, to show that confirming trims and capitalises. The document
  // number stays as it was read.
  fireEvent.changeText(screen.getByLabelText('Nombre completo'), ' española española carmen ');
  await press('Confirmar y guardar');
  // Unmounting runs the clean-up, which would delete 'foto-2' if it had not been marked as handed
  // over.
  scanner.unmount();

  expect(onScanComplete).toHaveBeenCalledWith({
    nombre: 'ESPAÑOLA ESPAÑOLA CARMEN',
    documento: '99999999R',
    photoUri: 'foto-2',
  });
  expect(jest.mocked(deleteTemporary).mock.calls.flat().filter(Boolean)).toEqual(['foto-1']);
});
