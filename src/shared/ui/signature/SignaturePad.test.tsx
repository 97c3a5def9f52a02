import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import type { LienzoFirmaProps } from '@/shared/native-safe/signature-canvas';

import { avisarDialogo, confirmar } from '../feedback/dialogos';
import { SignaturePad } from './SignaturePad';

const mockCanvas = { read: jest.fn(), probe: jest.fn(), clear: jest.fn() };
const mockMounts: number[] = [];
let canvas: LienzoFirmaProps;

jest.mock('../feedback/dialogos', () => ({
  avisarDialogo: jest.fn(),
  confirmar: jest.fn(async () => false),
}));
jest.mock('@/shared/native-safe/signature-canvas', () => {
  const { useImperativeHandle, useEffect } = jest.requireActual('react');
  return {
    LienzoFirma(props: LienzoFirmaProps) {
      useImperativeHandle(props.ref, () => mockCanvas);
      useEffect(() => void mockMounts.push(Date.now()), []);
      useEffect(() => mockReport(props));
      return null;
    },
  };
});
const mockReport = (props: LienzoFirmaProps) => void (canvas = props);

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const report = (run: () => void) => act(async () => run());
const confirm = () => fireEvent.press(screen.getByText('Firmar y Confirmar'));
const picture = (length: number) => 'data:image/png;base64,'.padEnd(length, 'A');
const FAILED = 'El recuadro de firma no ha cargado bien. Pulsa «Reintentar».';

const onSignature = jest.fn();
let now = Date.parse('2026-03-10T10:00:00Z');

beforeEach(() => {
  jest.clearAllMocks();
  mockMounts.length = 0;
  now += 60_000;
  jest.useFakeTimers({ now });
});
afterEach(() => jest.useRealTimers());

async function open() {
  render(<SignaturePad onSignature={onSignature} />);
  const box = screen.UNSAFE_getAllByType(View).find(({ props }) => props.onLayout)!;
  fireEvent(box, 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  await pass(10);
}

async function openAndSign() {
  await open();
  await report(() => canvas.onLoadEnd());
  await report(() => canvas.onContent());
  await report(() => canvas.onBegin());
}

test('a picture of 99 characters is no signature, one of 100 is delivered once until the owner is free again', async () => {
  await openAndSign();
  confirm();
  await report(() => canvas.onDrawing(picture(99)));
  expect(avisarDialogo).toHaveBeenCalledWith('No se ha leído la firma', expect.any(String));
  expect(onSignature).not.toHaveBeenCalled();

  await report(() => canvas.onBegin());
  confirm();
  await report(() => canvas.onDrawing(picture(100)));
  await report(() => canvas.onDrawing(picture(100)));
  confirm();
  await report(() => canvas.onDrawing(picture(100)));
  expect(onSignature.mock.calls).toEqual([[picture(100)]]);

  screen.rerender(<SignaturePad onSignature={onSignature} disabled />);
  confirm();
  expect(mockCanvas.read).toHaveBeenCalledTimes(2);
  screen.rerender(<SignaturePad onSignature={onSignature} />);
  confirm();
  await report(() => canvas.onDrawing(picture(100)));
  expect(onSignature).toHaveBeenCalledTimes(2);
});

test('a read that stays unanswered is asked again, and its late answer still counts', async () => {
  await openAndSign();
  confirm();
  await pass(2500);
  expect(mockCanvas.read).toHaveBeenCalledTimes(2);
  await pass(9400);
  await report(() => canvas.onDrawing(picture(200)));
  await report(() => canvas.onDrawing(picture(200)));
  await pass(20_000);
  expect(onSignature).toHaveBeenCalledTimes(1);
  expect(confirmar).not.toHaveBeenCalled();
});

test('a read that is never answered ends in words and a new canvas', async () => {
  jest.mocked(confirmar).mockResolvedValueOnce(true);
  await openAndSign();
  confirm();
  await pass(2500 + 9500);
  expect(confirmar).toHaveBeenCalledWith(expect.objectContaining({ title: 'El recuadro no responde' }));
  screen.getByText('Preparando el recuadro…');
  await pass(10);
  await pass(700);
  expect(mockMounts).toHaveLength(2);
});

test('a silent canvas is replaced twice, 700 ms apart, before the person has to do it', async () => {
  await open();
  for (const attempt of [1, 2, 3]) {
    expect(mockMounts).toHaveLength(attempt);
    await report(() => canvas.onLoadEnd());
    expect(screen.queryByText(FAILED)).toBeNull();
    await pass(3000);
    if (attempt === 3) break;
    await pass(690);
    expect(mockMounts).toHaveLength(attempt);
    await pass(30);
  }
  screen.getByText(FAILED);
  await pass(5000);
  expect(mockMounts).toHaveLength(3);

  await report(() => canvas.onContent());
  expect(screen.queryByText(FAILED)).toBeNull();
  screen.getByText('Dibuje su firma en el recuadro superior');
});

test('a pad opened after another waits for its canvas to be gone', async () => {
  await open();
  screen.unmount();
  const closed = Date.now();
  await open();
  await pass(600);
  expect(mockMounts).toHaveLength(1);
  await pass(100);
  expect(mockMounts[1]! - closed).toBeGreaterThanOrEqual(700);
});

test('an error of the canvas leaves the way out open, with nothing drawn', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await open();
  await report(() => canvas.onError('net::ERR_FAILED'));
  await report(() => canvas.onContent());
  screen.getByText(FAILED);
  fireEvent.press(screen.getByText('Reintentar'));
  screen.getByText('Preparando el recuadro…');
});
