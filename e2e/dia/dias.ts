import { NOW } from '../support/App';
import type { Edition } from '../support/editions';

type Nombre = string | RegExp;

/** A walk by taps. Each step waits for a text of its screen, and then looks for what must be on no screen. */
export interface Paseo {
  ver(texto: Nombre): Promise<void>;
  pestana(nombre: Nombre, texto: Nombre): Promise<void>;
  boton(nombre: Nombre, texto: Nombre): Promise<void>;
}

type Dia = (paseo: Paseo) => Promise<void>;

const alumna: Dia = async ({ ver, pestana }) => {
  await ver('Hola, Lucía');
  await pestana('Tab Practicar', 'Más formas de practicar');
  await pestana('Tab Pumo', 'Mi progreso');
  await pestana('Tab Aprende', 'Teórica del permiso B');
};

const profesor: Dia = async ({ ver, pestana, boton }) => {
  await ver('Buenos días, Andrés');
  await pestana('Agenda', 'Lucía Marín Soto');
  await pestana('Vehículos', 'Seat Ibiza');
  await pestana('Bolsa', 'TECHO: GOLD');
  await pestana('Alumnos', 'Youssef El Amrani');
  await boton(/Lucía Marín Soto/i, '612 345 678');
  await boton('Volver', 'Youssef El Amrani');
  await pestana('Resumen', 'En curso ahora');
};

/** The office's lists are tabs without a button: each area's cards lead to them. With a text that each shows. */
const LISTAS = {
  Autoescuela: {
    Profesores: 'Andrés Vega Ríos',
    Vehículos: '4821 KLM',
    Asistencia: 'CAP Continua Mercancías',
  },
  RRHH: {
    Personal: 'Marta Gil Prado',
    Recibos: 'Anticipo de la nómina',
    Nóminas: 'Marta Gil Prado',
    Pagos: 'Fincas Retiro',
  },
  Formación: { Cursos: 'ADR Básico', Alumnos: 'Raúl Benítez Mora', Contactos: 'Lucía Marín Soto' },
};

const oficina: Dia = async ({ ver, pestana, boton }) => {
  await ver('Julián Pardo Esteban');
  await pestana('Gestoría', 'Alta guiada en mostrador');
  await boton(/^Citas/, 'Carmen Lozano Vidal');
  await boton('Volver', 'Alta guiada en mostrador');
  for (const [area, listas] of Object.entries(LISTAS))
    for (const [lista, texto] of Object.entries(listas)) {
      await pestana(area, lista);
      await boton(new RegExp(`^${lista}$`), texto);
    }
  await boton(/Lucía Marín Soto/i, 'alumna@kovri.test');
  await boton('Volver', 'Noelia Serrano');
  await pestana('Resumen', 'Julián Pardo Esteban');
};

/** Inés has three profiles, and chooses that of the office. */
const direccion: Dia = async ({ ver, pestana, boton }) => {
  await ver('Elige tu perfil');
  await boton(/Dirección/, 'Hola, Inés');
  await pestana('Gestoría', 'Alta guiada en mostrador');
  await pestana('Autoescuela', 'Flota de la autoescuela');
  await pestana('Formación', 'CRM de contactos');
  await pestana('RRHH', 'Nóminas mensuales');
  await pestana('Resumen', 'Julián Pardo Esteban');
};

const finanzas: Dia = async ({ ver, pestana, boton }) => {
  await ver('facturas por revisar');
  await pestana('Pestaña Ventas', 'Lucía Marín Soto');
  await pestana('Pestaña Compras', 'Editorial Señal, S.L.');
  await pestana('Pestaña Contactos', 'Begoña Ochoa Ruiz');
  await boton(/Lucía Marín Soto/i, 'alumna@kovri.test');
  await boton('Volver', 'Begoña Ochoa Ruiz');
  await pestana('Pestaña Más', 'finanzas@kovri.test');
  await pestana('Pestaña Inicio', 'Beneficio');
};

const DOMINGO = new Date('2026-10-25T10:00:00+01:00');
const ANO_NUEVO = new Date('2027-01-01T10:00:00+01:00');
const FIN_DE_MES = new Date('2027-05-31T10:00:00+02:00');

/** The demo data hold on any day, so one brand has an ordinary one and the other those that calendars get wrong. */
export const DIAS: Record<Edition, [email: string, dia: Dia, ahora: Date]> = {
  'pumo-aula': ['alumna@kovri.test', alumna, NOW],
  'tesk-class': ['alumna@kovri.test', alumna, FIN_DE_MES],
  'pumo-pro': ['profesor@kovri.test', profesor, NOW],
  'tesk-pro': ['profesor@kovri.test', profesor, DOMINGO],
  'pumo-app': ['varios@kovri.test', direccion, NOW],
  'tesk-app': ['oficina@kovri.test', oficina, FIN_DE_MES],
  'tesk-finance': ['finanzas@kovri.test', finanzas, ANO_NUEVO],
};
