/*
 * Writes the books of the largest demo company: first settled and open sales, then purchases, then
 * bank lines that still need a match. The cases are chosen so that each state of a document or
 * movement has an example, and their amounts are tied to one another. Changing one figure
 * therefore shifts the totals stated below and may break a pair that is meant to match.
 */
import { nuevoAsiento, type Tercero } from '../modelo';
import { clases, contable, curso, gasto } from './contable';

/**
 * Named ids keep the documents below readable; the names and the numbers pair up by position.
 */
const [LUCIA, HUGO, EBRO, TALLERES, GASOLEOS, CASERA, EDITORIAL, SIMULADORES] = [
  11, 12, 13, 14, 15, 16, 17, 18,
];

// prettier-ignore
const terceros = (): Tercero[] => [
  { id: LUCIA, nombre: 'Lucía Marín Soto', nif: '12345678Z', tipo: 'fisica', cuentas: { cliente: '4300001' }, email: 'alumna@kovri.test', telefono: '612 345 678', direccion: 'Calle del Faro 12, 2º B, 31001 Pamplona' },
  { id: HUGO, nombre: 'Hugo Prieto Lara', nif: '73104582W', tipo: 'fisica', cuentas: { cliente: '4300002' } },
  { id: EBRO, nombre: 'Transportes Ebro, S.L.', nif: 'B31402779', tipo: 'juridica', cuentas: { cliente: '4300003' }, email: 'administracion@ebro.test', telefono: '948 210 455', direccion: 'Polígono Landaben, calle C, 31012 Pamplona' },
  { id: TALLERES, nombre: 'Talleres Arga, S.L.', nif: 'B31558109', tipo: 'juridica', cuentas: { cliente: '4300004', proveedor: '4100001' }, email: 'taller@arga.test', telefono: '948 130 220', direccion: 'Avenida de Villava 52, 31015 Pamplona', iban: 'ES9121000418450200051332' },
  { id: GASOLEOS, nombre: 'Gasóleos del Norte, S.A.', nif: 'A31092646', tipo: 'juridica', cuentas: { proveedor: '4100002' }, email: 'facturas@gasoleos.test', iban: 'ES1030080021631400278815' },
  { id: CASERA, nombre: 'Begoña Ochoa Ruiz', nif: '15840327C', tipo: 'fisica', cuentas: { proveedor: '4100003' }, telefono: '655 402 118' },
  { id: EDITORIAL, nombre: 'Editorial Señal, S.L.', nif: 'B28719037', tipo: 'juridica', cuentas: { proveedor: '4100004' } },
  { id: SIMULADORES, nombre: 'Fahrsim Technik GmbH', nif: 'DE811907980', tipo: 'juridica', cuentas: { proveedor: '4100005' }, iban: 'DE89370400440532013000' },
];

/**
 * The school itself. On 10 March its year stands at 4.200 € of income and 1.900 € of expenses, net; 1.826 € are
 * still to collect (242 € overdue) and 1.126 € to pay; two invoices wait for review and six movements for a match.
 */
export function faro(hoy: string) {
  // The ids written by hand below stay under `ultimoId`, which keeps them apart from ids counted
  // on from there.
  const { sociedad, dia, venta, compra, extracto, saldar, aCuenta, cerrar } = contable(hoy, {
    codigo: 'FARO',
    nombre: 'Autoescuela Faro, S.L.',
    cif: 'B31720451',
    ultimoId: 10_000,
    correosEnEspera: 1,
    terceros: terceros(),
    // prettier-ignore
    bancos: [
      { id: 1, nombre: 'Cuenta principal', iban: 'ES1230080001172200454821', cuenta: '5720001', saldoInicial: 5000_00 },
      { id: 2, nombre: 'Cuenta de ahorro', iban: 'ES1921003690930200117730', cuenta: '5720002', saldoInicial: 12_000_00 },
    ],
  });

  saldar(venta(101, [22, 14], EBRO, curso('Curso CAP de formación continua', 10, 200_00)));
  saldar(venta(102, [13, 10], EBRO, curso('Curso CAP de formación continua', 10, 200_00)));
  saldar(venta(103, [9, 16], TALLERES, clases('Clase práctica del permiso C', 10, 60_00)));
  saldar(venta(104, [6, 22], EBRO, curso('Curso de mercancías peligrosas', 10, 300_00)));
  saldar(venta(105, [4, 6], HUGO, clases('Matrícula del permiso A2', 1, 100_00)));
  // Cancels sale 105 in full: -100 € plus 21 % is -121 €, the amount settled just below. Having
  // `rectificaA` puts it in the R series.
  const baja = venta(106, [4, 12], HUGO, clases('Matrícula del permiso A2', 1, -100_00), {
    tipo: 'rectificativa',
    rectificaA: 105,
  });
  aCuenta(baja, 121_00);
  saldar(venta(107, [3, 3], LUCIA, clases('Matrícula del permiso B', 1, 300_00)));
  saldar(venta(108, [2, 15], EBRO, curso('Curso CAP de formación continua', 12, 200_00)));
  // Left unpaid at 200 € plus VAT, 242 €. Dated in January with 30 days to pay, it is the overdue
  // one on 10 March.
  venta(109, [2, 20], HUGO, clases('Matrícula del permiso B', 1, 200_00));
  // 10 classes at 30 € make 300 €, or 363 € with VAT; after 100 € on account, 263 € remain.
  aCuenta(venta(110, [1, 12], LUCIA, clases('Clase práctica del permiso B', 10, 30_00)), 100_00);
  venta(111, [0, 2], EBRO, curso('Curso de mercancías peligrosas', 4, 300_00));
  venta(112, [0, 5], LUCIA, clases('Presentación al examen práctico', 1, 100_00));

  // A function, so that each month's invoice has a line object of its own. 800 € plus 168 € of VAT
  // less 152 € of withholding come to 816 €.
  const alquiler = () => gasto('Alquiler del local', 800_00, '6210000', 19);
  const gasoleo = (base: number) => gasto('Gasóleo de los coches', base, '6280000');
  saldar(compra(201, [21, 8], GASOLEOS, 'G-0412', gasoleo(500_00)));
  saldar(compra(202, [14, 5], CASERA, 'A-01', alquiler()));
  saldar(
    compra(203, [8, 18], SIMULADORES, 'RE-7731', {
      ...gasto('Licencia del simulador', 600_00, '6290000'),
      ivaPct: 0,
    }),
  );
  saldar(compra(204, [4, 24], TALLERES, 'T-0877', gasto('Neumáticos', 400_00, '6220000')));
  saldar(compra(205, [2, 5], CASERA, 'A-13', alquiler()));
  compra(206, [1, 10], GASOLEOS, 'G-1180', gasoleo(300_00));
  // 500 € plus VAT is 605 €, so paying 205 € leaves 400 €.
  aCuenta(compra(207, [1, 20], TALLERES, 'T-0954', gasto('Cambio de embrague', 500_00, '6220000')), 205_00);
  compra(208, [0, 3], EDITORIAL, 'E-2291', gasto('Manuales del permiso B', 100_00, '6020000'));
  compra(209, [0, 4], GASOLEOS, 'G-1247', gasoleo(200_00));

  // Overrides the defaults of `compra`: the purchase is only proposed, has no journal entry and
  // carries what was read from its file.
  const leida = (proveedor: string, cuenta: string, confianza: number) =>
    ({ revision: 'propuesta', asiento: null, lectura: { confianza, cuenta, proveedor } }) as const;
  compra(
    210,
    [0, 6],
    TALLERES,
    'T-0991',
    gasto('Revisión de los dobles mandos', 150_00, '6220000'),
    leida('Talleres Arga, S.L.', '6220000', 0.95),
  );
  // No third party is set, and the name read lacks the "del" of the registered supplier, so this
  // one shows a doubtful reading with a lower confidence.
  compra(211, [0, 9], null, 'G-1302', gasoleo(80_00), leida('Gasóleos Norte', '6280000', 0.7));
  // Repeats the amount of G-1180 a day later and is discarded, so it has no entry and is not part
  // of what is owed.
  compra(212, [1, 11], GASOLEOS, 'G-1180-C', gasoleo(300_00), { revision: 'descartada', asiento: null });

  const comision = extracto(301, dia([0, 2]), 'COMISION DE MANTENIMIENTO', -12_00);
  // Equals the 1200 € of sale 111, which bears no VAT, so the two can be matched exactly.
  extracto(302, dia([0, 4]), 'TRANSFERENCIA TRANSPORTES EBRO CURSO ADR', 1200_00);
  extracto(303, dia([0, 5]), 'RECIBO EDITORIAL SEÑAL E-2291', -121_00);
  // Purchases 206 and 209 come to 363 + 242 = 605 €, 3 € short of this charge: an example of a
  // match with a difference.
  extracto(304, dia([0, 6]), 'RECIBO GASOLEOS DEL NORTE', -608_00);
  // No purchase written above has this total, so its expense has yet to be entered.
  extracto(305, dia([0, 7]), 'TARJETA LAVADERO LA ESPUMA', -60_50);
  extracto(306, dia([0, 9]), 'TRANSFERENCIA NORA VIDAL REY', 181_50);
  // The final 1 selects the second account, the savings one.
  const intereses = extracto(307, dia([1, 1]), 'LIQUIDACION DE INTERESES', 15_00, 1);
  // Each line copies account, date and amount from its movement, and the fields after the spread
  // replace the movement's id and text. The fee is left unlinked, ready to be reconciled for the
  // same amount, while the interest is already linked.
  sociedad.apuntes.push(
    {
      ...comision,
      id: 401,
      concepto: 'Comisión de mantenimiento',
      asiento: nuevoAsiento(sociedad),
      movimientoId: null,
    },
    {
      ...intereses,
      id: 402,
      concepto: 'Intereses a favor',
      asiento: nuevoAsiento(sociedad),
      movimientoId: intereses.id,
    },
  );
  // Closing comes last, after the old documents are in. On 10 March it leaves sales 101 to 104 and
  // purchases 201 to 203 in closed periods.
  return cerrar();
}
