import { slate, tone } from '@/shared/ui/theme/tokens';

/** The colours in which the books say how something stands: a text or a sign, and its ground. */
export const TINTES = {
  ambar: { color: tone.warning, fondo: tone.warningSoft },
  verde: { color: tone.success, fondo: tone.successSoft },
  rojo: { color: '#991b1b', fondo: tone.dangerSoft },
  azul: { color: '#075985', fondo: '#e0f2fe' },
  violeta: { color: '#5b21b6', fondo: '#ede9fe' },
  apagado: { color: slate[500], fondo: slate[100] },
  gris: { color: slate[600], fondo: slate[100] },
} as const;

const ESTADOS = {
  propuesta: ['Por revisar', 'ambar'],
  validada: ['Validada', 'verde'],
  descartada: ['Descartada', 'apagado'],
  pendiente: ['Pendiente', 'azul'],
  parcial: ['Pago parcial', 'violeta'],
  pagada: ['Pagada', 'verde'],
  vencida: ['Vencida', 'rojo'],
  anulada: ['Anulada', 'apagado'],
  contabilizada: ['Contabilizada', 'verde'],
  borrador: ['Asiento borrador', 'ambar'],
  sin_asiento: ['Sin asiento', 'rojo'],
  pendiente_periodo: ['Periodo cerrado', 'rojo'],
} as const;

/** The label of each review, payment and ledger state. */
const ETIQUETA_ESTADO: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.entries(ESTADOS).map(([estado, [etiqueta]]) => [estado, etiqueta]),
);

const ICONO_ESTADO = {
  pendiente: { icono: 'clock', ...TINTES.azul },
  parcial: { icono: 'pie-chart', ...TINTES.violeta },
  pagada: { icono: 'check-circle', ...TINTES.verde },
  vencida: { icono: 'alert-circle', ...TINTES.rojo },
  anulada: { icono: 'slash', ...TINTES.apagado },
} as const;

const estaEn = <Tabla extends object>(tabla: Tabla, clave: string): clave is string & keyof Tabla =>
  Object.hasOwn(tabla, clave);

/** A state that this version does not know goes by its key. */
export const etiquetaEstado = (estado: string) =>
  (estaEn(ESTADOS, estado) && ETIQUETA_ESTADO[estado]) || estado;

export const tinteEstado = (estado: string) => TINTES[estaEn(ESTADOS, estado) ? ESTADOS[estado][1] : 'gris'];

export const iconoEstado = (estado: string) =>
  ICONO_ESTADO[estaEn(ICONO_ESTADO, estado) ? estado : 'pendiente'];
