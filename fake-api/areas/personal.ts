/*
 * Answers with staff, payslips and payments worked out on each request from two constant tables;
 * nothing is stored. A null gross pay marks somebody who has left: it sets `fecha_baja` and leaves
 * them out of the payslips. Ids come from the position in the tables, so moving a row changes
 * them. The routes for data are registered through `deModulo` for 'personal', the portrait through
 * plain `on`.
 */
import type { Area } from '../area';
import { ok, refuse } from '../http';
import { diaDe, masDias } from '../madrid';
import { deModulo } from './gestion/conModulo';
import { RETRATO } from './imagen';

const FARO = 'Autoescuela Faro';

/** Name, DNI, company and gross pay of a month; none for who has left. */
const PLANTILLA = [
  ['Andrés Vega Ríos', '87654321X', FARO, 1850],
  ['Inés Robles Luna', '72815460J', FARO, 2600],
  ['Javier Santos Mora', '51774302K', FARO, null],
  ['Marta Gil Prado', '02654918R', FARO, 1620],
  ['Pilar Nieto Campos', '50318264T', 'Faro Formación Vial', 1980],
] as const;

/** Payee, method, amount, what for, days ago and receipt. */
const PAGOS = [
  ['Andrés Vega Ríos', 'efectivo', 300, 'Anticipo de la nómina', 1, 905],
  ['Talleres Arga', 'transferencia', 1284.35, 'Embrague y revisión del 4821 KLM', 3, null],
  ['Pilar Nieto Campos', 'bizum', 86.4, 'Dietas y peajes del examen de camión en Tudela', 5, 904],
  ['Papelería Goya', 'tarjeta de empresa', 62.1, 'Manuales del permiso B', 8, null],
  ['Fincas Retiro', 'cheque', 950, 'Alquiler del local de Faro Norte', 9, null],
] as const;

/**
 * Rounds to cents, which also removes the tiny errors of binary fractions.
 */
const centimos = (euros: number) => Math.round(euros * 100) / 100;

/** Human resources: the staff, their payslips up to the current month, and the payments made. */
export const personal = ((on, context) => {
  const { now } = context;
  const rrhh = deModulo(on, context, 'personal');
  rrhh('GET', '/mobile/employees', ({ headers }) => {
    // Only the second row has a portrait. Its address uses the host the caller asked, so it leads
    // back to this same server.
    const employees = PLANTILLA.map(([full_name, dni, empresa_nombre, bruto], i) => ({
      id: i + 1,
      full_name,
      dni,
      empresa_nombre,
      portrait_url: i === 1 ? `http://${headers.host}/api/retratos/${i + 1}.jpg` : null,
      fecha_baja: bruto === null ? masDias(diaDe(now()), -12) : null,
    }));
    return ok({ employees, total: employees.length });
  });

  // The name is not looked at: each one gives the same picture.
  on('GET', '/retratos/:nombre', () => ok(Buffer.from(RETRATO, 'base64'), { 'content-type': 'image/jpeg' }), {
    open: true,
  });

  rrhh('GET', '/mobile/nominas', ({ query: { mes = '', anio = '' } }) => {
    // The month comes without a leading zero: '6' passes, '06' does not. Missing values default to
    // '' and are refused.
    if (!/^([1-9]|1[0-2])$/.test(mes) || !/^\d{4}$/.test(anio)) return refuse(400, 'PERIODO_NO_VALIDO');
    // Compares text: '2031-06' is a prefix of '2031-06-17' and so sorts before it, which lets the
    // current month through, while '2031-07' sorts after it and gives an empty list. Without the
    // padding, '2031-6' would sort after '2031-12-01'.
    if (`${anio}-${mes.padStart(2, '0')}` > diaDe(now())) return ok({ nominas: [] });
    // June and December pay double: 1850 becomes 3700, with 684.5 deducted and 3015.5 left.
    const pagas = mes === '6' || mes === '12' ? 2 : 1;
    // An empty array vanishes in the flattening, so who has left gets no payslip. The id joins
    // year, month and position: 2031, 6 and 1 give 20310601.
    const nominas = PLANTILLA.flatMap(([employee_name, dni, empresa_nombre, bruto], i) =>
      bruto === null
        ? []
        : {
            id: Number(anio) * 10_000 + Number(mes) * 100 + i,
            employee_name,
            dni,
            empresa_nombre,
            total_devengado: bruto * pagas,
            total_deducciones: centimos(bruto * pagas * 0.185),
            liquido: centimos(bruto * pagas * 0.815),
          },
    );
    return ok({ nominas });
  });

  // Ids count down from 400 while the rows go back in time, so a more recent payment has the
  // higher id.
  rrhh('GET', '/mobile/pagos', () =>
    ok({
      pagos: PAGOS.map(([nombre_destinatario, metodo_pago, importe, concepto, hace, recibo_id], i) => ({
        id: 400 - i,
        nombre_destinatario,
        metodo_pago,
        importe,
        concepto,
        fecha: masDias(diaDe(now()), -hace),
        recibo_id,
      })),
    }),
  );
}) satisfies Area;
