import type { Area } from '../area';
import { agenda } from './agenda';
import { alta } from './alta';
import { registro } from './alta/registro';
import { alumnos } from './alumnos';
import { cursos } from './asistencia/cursos';
import { asistencia } from './asistencia';
import { aula } from './aula';
import { bolsa } from './bolsa';
import { captura } from './captura';
import { citas } from './citas';
import { firmasClases } from './clase/firmas';
import { inicios } from './clase/inicio';
import { kmClases } from './clase/km';
import { recorridos } from './clase/recorridos';
import { firmasSesiones } from './clase/sesiones';
import { contactos } from './contactos';
import { fichaContacto } from './contactos/ficha';
import { fichaje } from './fichaje';
import { finanzas } from './finanzas';
import { escuela } from './gestion/escuela';
import { horas } from './gestion/horas';
import { hoy } from './gestion/hoy';
import { inscripciones } from './gestion/inscripciones';
import { identidad } from './identidad';
import { imagen } from './imagen';
import { jornada } from './jornada';
import { mensajes } from './mensajes';
import { personal } from './personal';
import { presencia } from './presencia';
import { recibos } from './recibos';
import { sesion } from './sesion';
import { tramites } from './tramites';
import { vehiculos } from './vehiculos';
import { visorPdf } from './visorPdf';

/** Every area of the platform, a file each. */
export const areas: Area<any>[] = [
  sesion,
  vehiculos,
  visorPdf,
  agenda,
  escuela,
  horas,
  recorridos,
  inicios,
  kmClases,
  firmasClases,
  firmasSesiones,
  aula,
  captura,
  identidad,
  contactos,
  fichaContacto,
  alta,
  registro,
  imagen,
  bolsa,
  alumnos,
  mensajes,
  presencia,
  recibos,
  personal,
  jornada,
  asistencia,
  fichaje,
  cursos,
  inscripciones,
  citas,
  tramites,
  hoy,
  finanzas,
];
