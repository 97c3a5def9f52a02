/**
 * Describes a vehicle with its fuel tickets, workshop visits, inspections and odometer check, and
 * builds the three sample vehicles. Their dates are counted from today through the dia function
 * passed in, so the ITV that is near stays near whenever the data is made. The other modules read
 * and change these objects directly, and they take the first entry of a history as the latest.
 */
export interface DemoTicket {
  id: number;
  fecha: string;
  hora: string | null;
  importe: number;
  litros: number | null;
  /**
   * Null when the ticket names no reading; fuel use is then worked out without that ticket.
   */
  km: number | null;
  gasolinera: string | null;
  /**
   * Null for a ticket without a photo, whose image request then gives 404.
   */
  file_id: string | null;
}

interface DemoMantenimiento {
  id: number;
  tipo: string | null;
  fecha: string;
  km: number | null;
  taller: string | null;
  descripcion: string | null;
  importe: number | null;
}

interface DemoInspeccion {
  id: number;
  fecha_inspeccion: string;
  fecha_vencimiento: string | null;
  resultado: string | null;
  km: number | null;
  estacion: string | null;
  notas: string | null;
}

export interface DemoVehiculo {
  id_vehiculo: number;
  /** The instructors' profiles that it is assigned to. */
  identidades: number[];
  matricula: string;
  marca: string;
  modelo: string;
  tipo_vehiculo: string;
  icono: string;
  /** Of its body; a vehicle without one has no photo. */
  color: string | null;
  es_por_defecto: boolean;
  permisos: string[];
  /**
   * Saving a ticket or a workshop visit may raise this reading but does not lower it.
   */
  km: number;
  /**
   * Null when there is no date, as for the motorcycle 303.
   */
  vto_itv: string | null;
  vto_seguro: string | null;
  acciones: { subir_itv: boolean; subir_papeles: boolean };
  /** The histories stand with the latest first. */
  tickets: DemoTicket[];
  mantenimientos: DemoMantenimiento[];
  /**
   * The first entry supplies the last result and date shown in the vehicle's record, so a new
   * inspection has to go in front.
   */
  inspecciones: DemoInspeccion[];
  auditoria: { fecha: string; km: number; file_id: string | null } | null;
}

/** The day in Madrid so many days from today. */
export type Dia = (dias?: number) => string;

/**
 * Spread first in each vehicle, so that later fields override it. The copy is shallow: vehicles
 * that keep its identidades or permisos share the same array, so replace such an array and do not
 * push into it.
 */
const NUEVO = {
  identidades: [102],
  tipo_vehiculo: 'turismo',
  icono: 'coche',
  es_por_defecto: false,
  permisos: ['B'],
};

/**
 * Time and price follow from the arguments, so the samples come out the same each time. Ticket 3
 * gets hour 10 + 3 and minute 10 + 21, thus 13:31, and 38.2 litres cost 59.17. The remainders keep
 * hours within 10 to 18 and minutes within 10 to 59, so both have two digits.
 */
const ticket = (id: number, fecha: string, litros: number, km: number, gasolinera: string): DemoTicket => ({
  id,
  fecha,
  hora: `${10 + (id % 9)}:${10 + ((id * 7) % 50)}`,
  importe: Math.round(litros * 154.9) / 100,
  litros,
  km,
  gasolinera,
  file_id: `ticket-${id}`,
});

/** The school's vehicles: one whose ITV is near, one in good order, and a new one without history. */
export const flota = (dia: Dia): DemoVehiculo[] => [
  {
    ...NUEVO,
    id_vehiculo: 301,
    identidades: [102, 106],
    matricula: '4821 KLM',
    marca: 'Seat',
    modelo: 'Ibiza',
    color: '#c8102e',
    es_por_defecto: true,
    km: 84_210,
    vto_itv: dia(19),
    vto_seguro: dia(204),
    acciones: { subir_itv: true, subir_papeles: true },
    tickets: [
      ticket(3, dia(-3), 38.2, 84_020, 'Estación La Ronda'),
      ticket(2, dia(-11), 36.5, 83_410, 'Estación La Ronda'),
      { ...ticket(1, dia(-20), 39, 82_830, 'Área El Pinar'), file_id: null },
    ],
    mantenimientos: [
      {
        id: 2,
        tipo: 'Revisión',
        fecha: dia(-48),
        km: 80_950,
        taller: 'Talleres Moreno',
        descripcion: 'Aceite, filtros y pastillas delanteras',
        importe: 286.4,
      },
      {
        id: 1,
        tipo: 'Embrague',
        fecha: dia(-230),
        km: 68_300,
        taller: 'Talleres Moreno',
        descripcion: null,
        importe: 640,
      },
    ],
    inspecciones: [
      {
        id: 1,
        fecha_inspeccion: dia(-346),
        fecha_vencimiento: dia(19),
        resultado: 'favorable',
        km: 59_870,
        estacion: 'ITV Polígono Sur',
        notas: null,
      },
    ],
    auditoria: { fecha: dia(-9), km: 83_560, file_id: 'odometro-301' },
  },
  {
    ...NUEVO,
    id_vehiculo: 302,
    matricula: '7350 LRT',
    marca: 'Renault',
    modelo: 'Clio',
    color: '#0a5ca8',
    km: 41_675,
    vto_itv: dia(251),
    vto_seguro: dia(96),
    acciones: { subir_itv: true, subir_papeles: true },
    tickets: [ticket(4, dia(-6), 33.8, 41_390, 'Área El Pinar')],
    mantenimientos: [],
    inspecciones: [
      {
        id: 2,
        fecha_inspeccion: dia(-114),
        fecha_vencimiento: dia(251),
        resultado: 'favorable',
        km: 34_120,
        estacion: 'ITV Polígono Sur',
        notas: 'Registrada desde la app',
      },
    ],
    auditoria: null,
  },
  {
    ...NUEVO,
    id_vehiculo: 303,
    matricula: '1964 MBC',
    marca: 'Yamaha',
    modelo: 'MT-07',
    tipo_vehiculo: 'motocicleta',
    icono: 'moto',
    color: null,
    permisos: ['A2'],
    km: 9_480,
    vto_itv: null,
    vto_seguro: dia(143),
    acciones: { subir_itv: false, subir_papeles: false },
    tickets: [],
    mantenimientos: [],
    inspecciones: [],
    auditoria: null,
  },
];
