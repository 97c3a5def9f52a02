/*
 * Supplies the instructors, vehicles and students that the demo model starts from. Each function
 * builds new objects on every call, because the routes change balances and preferences in place
 * and two models must not share them. Ids tie the lists together: students name their instructor
 * by `identidadId`, and the demo classes name students and vehicles by number.
 */
import { masDias } from '../../madrid';
import type { DemoAlumno, DemoProfesor, DemoVehiculo } from './modelo';

/**
 * Matches `identidadId` in a session and differs from `personaId`, which is 402 for the same
 * instructor.
 */
export const ANDRES = 102;
export const INES = 106;

export const profesores = (): DemoProfesor[] => [
  {
    identidadId: ANDRES,
    personaId: 402,
    nombre: 'Andrés Vega Ríos',
    preferencias: { vista_agenda: 'diaria' },
  },
  {
    identidadId: INES,
    personaId: 405,
    nombre: 'Inés Robles Luna',
    preferencias: { vista_agenda: 'semanal_lv' },
  },
];

/**
 * `permisos` decides which enrolments fit: an A2 enrolment can use 303 but neither of the others.
 */
export const vehiculos = (): DemoVehiculo[] => [
  { id: 301, nombre: 'Seat Ibiza', matricula: '4821 KLM', permisos: ['B'] },
  { id: 302, nombre: 'Renault Clio', matricula: '7350 LRT', permisos: ['B'] },
  { id: 303, nombre: 'Yamaha MT-07', matricula: '1964 MBC', permisos: ['A2', 'A'] },
];

/** Person, name, phone, instructor, days at the school, and the balance of each enrolment by its licence. */
const ALUMNOS: [number, string, string | null, number, number, Record<string, number>][] = [
  [501, 'Lucía Marín Soto', '612 345 678', ANDRES, 120, { B: 8 }],
  [502, 'Hugo Prieto Lara', '+34 655 201 947', ANDRES, 45, { B: 12 }],
  [503, 'Carmen Ortega Díaz', '634 870 215', ANDRES, 200, { B: 3 }],
  [504, 'Daniel Ferrer Blanco', '699 412 083', ANDRES, 90, { B: 5, A2: 2 }],
  [505, 'Paula Navarro Gil', '677 530 926', ANDRES, 150, { B: 0 }],
  [506, 'Marcos Ruiz de la Fuente', null, ANDRES, 60, { B: 1 }],
  [507, 'Aitana Campos Vera', '622 784 350', ANDRES, 240, { B: 4 }],
  [508, 'Youssef El Amrani', '688 109 574', ANDRES, 50, { A2: 6 }],
  [511, 'Sara Molina Pardo', '611 902 438', INES, 80, { B: 7 }],
  [512, 'Iván Cortés Rey', '644 318 760', INES, 130, { B: 0 }],
  [513, 'Elena Bravo Sanz', '666 245 091', INES, 55, { B: 10 }],
  [514, 'Nicolás Herrera Paz', '633 671 824', INES, 170, { B: 2 }],
];

/**
 * Enrolment ids are ten times the person's id plus a position, so student 504 has 5040 for B and
 * 5041 for A2; more than ten would run into the next person's. Each further enrolment starts 30
 * days after the one before, here 90 and 60 days ago. The first one listed is what `nuevaClase`
 * takes by default.
 */
export const alumnos = (hoy: string): DemoAlumno[] =>
  ALUMNOS.map(([personaId, nombre, telefono, identidadId, dias, saldos]) => ({
    personaId,
    nombre,
    telefono,
    identidadId,
    inscripcionId: personaId + 200,
    matriculas: Object.entries(saldos).map(([permiso, saldo], i) => ({
      id: personaId * 10 + i,
      permiso,
      numero: `M-${personaId * 10 + i}`,
      saldo,
      fechaAlta: masDias(hoy, -dias + i * 30),
    })),
  }));
