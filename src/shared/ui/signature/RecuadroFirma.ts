import type { LayoutChangeEvent } from 'react-native';
import { createStore } from 'zustand/vanilla';

import type { Lienzo } from '@/shared/native-safe/signature-canvas';

import { avisarDialogo, confirmar } from '../feedback/dialogos';

/** A web view that opens while another one closes may never draw. */
const MOUNT_GAP_MS = 700;
const PROBE_MS = 400;
const LOAD_MS = 3000;
const READ_MS = 2500;
const READ_AGAIN_MS = 9500;
const AUTOMATIC_REMOUNTS = 2;
/** A shorter picture holds no stroke. */
const LEAST_LENGTH = 100;

/** When a canvas of any pad last went away. */
let lastRelease = 0;

type Timer = 'mount' | 'probe' | 'load' | 'read';

interface Estado {
  empty: boolean;
  ready: boolean;
  failed: boolean;
  reading: boolean;
  mounted: boolean;
  measured: boolean;
  canvasKey: number;
}

const FRESH = { empty: true, ready: false, failed: false, reading: false, mounted: false };

function whenIdle(run: () => void): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(run, 0);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(run, { timeout: MOUNT_GAP_MS });
  return () => cancelIdleCallback(handle);
}

/**
 * What one signature box knows and does. Its canvas can be slow to come up and can stop answering at any time: it
 * is watched, replaced, and asked a second time before the person hears of it. Each signature is delivered once.
 */
export class RecuadroFirma {
  readonly estado = createStore<Estado>(() => ({ ...FRESH, measured: false, canvasKey: 0 }));

  private lienzo: Lienzo | null = null;
  private onSignature: (signature: string) => void = () => {};
  private alive = false;
  private delivered = false;
  private pendingRead: { again: boolean } | null = null;
  private failedToLoad = false;
  private remounts = 0;
  private readonly timers: Partial<Record<Timer, ReturnType<typeof setTimeout>>> = {};

  attach = (lienzo: Lienzo | null) => {
    this.lienzo = lienzo;
  };

  deliverTo(onSignature: (signature: string) => void) {
    this.onSignature = onSignature;
  }

  private start(timer: Timer, ms: number, run: () => void) {
    this.stop(timer);
    this.timers[timer] = setTimeout(run, ms);
  }

  private stop(...timers: Timer[]) {
    timers.forEach((timer) => clearTimeout(this.timers[timer]));
  }

  /** Puts the canvas on screen once nothing moves and no other canvas has just gone. Gives how to call it off. */
  mount(): () => void {
    const cancel = whenIdle(() => {
      const since = Math.max(0, Date.now() - lastRelease);
      this.start('mount', Math.max(0, MOUNT_GAP_MS - since), () => this.estado.setState({ mounted: true }));
    });
    return () => {
      cancel();
      this.stop('mount');
    };
  }

  leave() {
    this.stop('mount', 'probe', 'load', 'read');
    lastRelease = Date.now();
  }

  /** The owner takes signatures again: the same drawing may be confirmed once more. */
  enable() {
    this.delivered = false;
  }

  onLayoutRecuadro = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0 && layout.height > 0) this.estado.setState({ measured: true });
  };

  handleLoadEnd = () => {
    if (this.alive) return;
    this.start('load', LOAD_MS, () => this.loadedSilently());
    this.probe();
  };

  private probe() {
    this.start('probe', PROBE_MS, () => this.probe());
    this.lienzo?.probe();
  }

  private loadedSilently() {
    this.stop('probe');
    if (this.remounts < AUTOMATIC_REMOUNTS) {
      this.remounts += 1;
      this.remontarLienzo();
    } else {
      this.failedToLoad = true;
      this.estado.setState({ failed: true });
    }
  }

  private remontarLienzo() {
    this.leave();
    this.alive = false;
    this.delivered = false;
    this.pendingRead = null;
    this.failedToLoad = false;
    this.estado.setState(({ canvasKey }) => ({ ...FRESH, canvasKey: canvasKey + 1 }));
  }

  handleRetry = () => {
    this.remounts = 0;
    this.remontarLienzo();
  };

  /** Any report but "loaded" is a sign of life. */
  handleSign = () => {
    if (this.alive) return;
    this.alive = true;
    this.stop('probe', 'load');
    this.estado.setState(this.failedToLoad ? { ready: true, failed: false } : { ready: true });
  };

  handleError = (message: string) => {
    console.warn('[firma] el lienzo no cargó:', message);
    this.failedToLoad = false;
    this.estado.setState({ failed: true });
  };

  marcarTrazo = () => this.estado.setState({ empty: false });

  handleBegin = () => {
    this.handleSign();
    this.marcarTrazo();
  };

  handleClear = () => {
    this.lienzo?.clear();
    this.estado.setState({ empty: true });
  };

  handleConfirm = () => {
    if (this.delivered || this.pendingRead) return;
    this.pendingRead = { again: false };
    this.estado.setState({ reading: true });
    this.start('read', READ_MS, () => this.readSilently());
    this.lienzo?.read();
  };

  private readSilently() {
    if (!this.pendingRead) return;
    if (this.pendingRead.again) return this.failToRead();
    this.pendingRead.again = true;
    this.start('read', READ_AGAIN_MS, () => this.readSilently());
    this.lienzo?.probe();
    this.lienzo?.read();
  }

  private endRead() {
    this.stop('read');
    this.pendingRead = null;
    this.estado.setState({ reading: false });
  }

  handleOK = (signature: string) => {
    this.handleSign();
    if (!this.pendingRead || this.delivered) return;
    if (!signature || signature.length < LEAST_LENGTH) return this.avisarFirmaVacia();
    this.endRead();
    this.delivered = true;
    this.onSignature(signature);
  };

  handleEmpty = () => {
    this.handleSign();
    if (this.pendingRead) this.avisarFirmaVacia();
  };

  private avisarFirmaVacia() {
    this.endRead();
    this.estado.setState({ empty: true });
    void avisarDialogo(
      'No se ha leído la firma',
      'El recuadro no ha recogido ningún trazo. Dibuja la firma de nuevo y vuelve a confirmar.',
    );
  }

  private async failToRead() {
    this.endRead();
    this.estado.setState({ failed: true });
    const again = await confirmar({
      title: 'El recuadro no responde',
      text: 'No se ha podido leer la firma. Pulsa «Reintentar» para volver a cargar el recuadro y fírmala de nuevo.',
      yes: 'Reintentar',
      no: 'Cerrar',
    });
    if (again) this.handleRetry();
  }
}
