/*
 * Supplies the centres and contacts with which the local platform starts. Rows are kept as short
 * tuples and turned into full contacts by the factory in modelo, which fills in whatever a row
 * leaves out. Other code relies on these values: ficha keys its services by contact id and its
 * archived pictures by document number, so a change to either has to be made there too.
 */
import { masMinutos } from '../../madrid';
import { contacto, type DemoCentro, type DemoContacto } from './modelo';

/**
 * A function rather than a constant, so each call builds new objects and changes to one list do
 * not reach another.
 */
export const centros = (): DemoCentro[] => [
  {
    id_centro: 12,
    nombre: 'Faro Centro',
    nombre_comercial: 'Faro Formación Vial',
    franquicia_id: 3,
    servicios: ['autoescuela', 'formacion', 'gestoria'],
  },
  {
    id_centro: 13,
    nombre: 'Faro Norte',
    nombre_comercial: 'Faro Norte',
    franquicia_id: 3,
    servicios: ['autoescuela', 'formacion'],
  },
];

/** Contact, person, name, document, phone, state and line of business; then whatever else is known. Newest first. */
type Fila = [
  number,
  number | null,
  string,
  string | null,
  string | null,
  string,
  string | null,
  Partial<DemoContacto>?,
];

// prettier-ignore
const CONTACTOS: Fila[] = [
  [510, null, 'NOELIA SERRANO PONS', null, '640118275', 'Lead', null],
  [509, 609, 'CARMEN ESPAÑOLA ESPAÑOLA', null, '600112233', 'Preinscrito', 'autoescuela'],
  [508, 508, 'YOUSSEF EL AMRANI', 'Y2345678Z', '688109574', 'Alumno Activo', 'autoescuela', { tipo_documento: 'NIE', id_centro: 13 }],
  [507, 607, 'RAFAEL DOMÍNGUEZ LEÓN', '31245678K', '619440382', 'Alumno Activo', 'puntos', { email: 'rafael.dominguez@correo.test' }],
  [506, 606, 'TERESA MARÍN AGUILAR', '44556677L', '956221408', 'Lead', 'gestoria', { vehiculos: [{ matricula: '5566JKL', rol: 'comprador' }] }],
  [505, 605, 'JAVIER MONTES ROCA', '52334455W', '627903114', 'Preinscrito', 'cap', { id_centro: 13 }],
  [501, 501, 'LUCÍA MARÍN SOTO', '12345678Z', '612345678', 'Alumno Activo', 'autoescuela', {
    email: 'alumna@kovri.test', fecha_nacimiento: '2005-04-17', sexo: 'F', nacionalidad: 'ESP',
    domicilio: 'CALLE DEL FARO 12, 2º B', codigo_postal: '31001', localidad: 'PAMPLONA', provincia: 'NAVARRA',
    foto_file_id: 'f-501-1', foto_path: 'contactos/501.jpg',
  }],
  [511, 502, 'HUGO PRIETO LARA', '73104582W', '655201947', 'Alumno Activo', 'autoescuela', { email: 'nuevo@kovri.test', sexo: 'M' }],
  [504, 604, 'MANUEL ORTIZ CABRERA', '28765432E', null, 'Ex-Alumno', 'ambos', { vehiculos: [{ matricula: '5566JKL', rol: 'vendedor' }] }],
  [503, 603, 'BEATRIZ LUQUE SANZ', null, null, 'Descartado', null],
  [502, 402, 'ANDRÉS VEGA RÍOS', '87654321X', '655780231', 'Ex-Alumno', 'autoescuela', { email: 'profesor@kovri.test', sexo: 'M' }],
];

/**
 * The place in the list sets the date, not the id: the first row is dated one day before ahora and
 * contact 511, in eighth place, eight days before. New rows must therefore go where their age
 * belongs. The rest of the row is spread last and beats the defaults, which is how contact 508
 * gets NIE and centre 13 instead of DNI and 12. A row without a document has no document type
 * either, since null passes through the &&.
 */
export const demoContactos = (ahora: Date) =>
  CONTACTOS.map(([id, persona_id, nombre_completo, dni_nie, telefono, estado, vertical, resto], i) =>
    contacto(id, masMinutos(ahora, -(i + 1) * 24 * 60), {
      persona_id,
      nombre_completo,
      dni_nie,
      tipo_documento: dni_nie && 'DNI',
      telefono,
      estado,
      vertical,
      id_centro: 12,
      ...resto,
    }),
  );
