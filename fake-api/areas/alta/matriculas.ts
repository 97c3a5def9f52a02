/*
 * Offers the options for an enrolment, previews its price and creates it. The preview stores
 * nothing; the POST first gets the person's sheet at the centre through `fichaEn`, then adds an
 * enrolment that points to that same sheet object. The signing routes later find it in the shared
 * `altas.matriculas`.
 */
import { ok, type On, refuse } from '../../http';
import { type Altas, fichaEn, nuevaMatricula, tieneJusto } from './modelo';

const PERMISOS = [
  { id: 1, codigo: 'B', nombre: 'Turismos', matricula: 195 },
  { id: 2, codigo: 'A2', nombre: 'Motocicletas hasta 35 kW', matricula: 160 },
  { id: 3, codigo: 'AM', nombre: 'Ciclomotores', matricula: 120 },
  { id: 4, codigo: 'C', nombre: 'Camiones', matricula: 1150 },
];

const ASOCIADO = { id_centro: 21, nombre: 'Autoescuela Bahía' };
/**
 * `tieneJusto` wants exactly these members, in any order, so `confirmar_duplicado` has to be sent
 * even when it is false. Only `datos` may be added.
 */
const MATRICULA = 'persona_id centro_id permiso_id captador_centro_id dni_nie confirmar_duplicado';

export function matriculas(on: On, altas: Altas) {
  const captadores = () => [
    ...altas.fichero.centros.map(({ id_centro, nombre }) => ({ id_centro, nombre })),
    ASOCIADO,
  ];

  on('GET', '/mobile/matriculas/opciones', ({ query }) =>
    query.centro
      ? ok({ permisos: PERMISOS.map(({ matricula: _, ...permiso }) => permiso), captadores: captadores() })
      : refuse(400, 'consulta_invalida'),
  );

  on('GET', '/mobile/matriculas/previsualizar', ({ query }) => {
    const permiso = PERMISOS.find(({ id }) => String(id) === query.permiso);
    const captador = captadores().find(({ id_centro }) => String(id_centro) === query.captador);
    // A `captador` left out means the general price, while one that is given but unknown is an
    // error.
    if (!query.centro || ('captador' in query && !captador)) return refuse(400, 'consulta_invalida');
    if (!permiso) return refuse(404, 'sin_tarifa');
    // For the B this adds 195, 94.05 and 35 to 324.05. With a `captador` the teaching material
    // drops out and the total is 289.05.
    const conceptos = [
      { concepto: 'Matrícula', importe: permiso.matricula },
      { concepto: 'Tasa de tráfico', importe: 94.05 },
      ...(captador ? [] : [{ concepto: 'Material didáctico', importe: 35 }]),
    ];
    return ok({
      tarifaGrupo: captador ? 'Centros asociados' : 'General',
      conceptos,
      excluidos: captador ? ['Material didáctico'] : [],
      referidor: captador?.nombre,
      total: conceptos.reduce((suma, { importe }) => suma + importe, 0),
    });
  });

  on('POST', '/mobile/matriculas', ({ body }) => {
    if (!tieneJusto(body, MATRICULA)) return refuse(400, 'cuerpo_invalido');
    const ficha = fichaEn(altas, body.persona_id, body.centro_id, body.datos);
    if (!ficha) return refuse(404, 'no_encontrado');
    // Compares sheets by identity, which works because `fichaEn` returns the existing object. The
    // same licence at another centre is another sheet and no duplicate.
    const repetida = altas.matriculas.some(
      ({ contacto, permisoId }) => contacto === ficha && permisoId === body.permiso_id,
    );
    if (repetida && body.confirmar_duplicado !== true) return refuse(409, 'MATRICULA_DUPLICADA');
    Object.assign(ficha, { estado: 'Alumno Activo', vertical: 'autoescuela' });
    // The seeded enrolment is 900, so the next is 901. Counting the list keeps ids unique only
    // while enrolments are never removed from it.
    const matricula = nuevaMatricula(900 + altas.matriculas.length, ficha, body.permiso_id);
    altas.matriculas.push(matricula);
    return ok({ matricula_id: matricula.id, id_contacto: ficha.id_contacto });
  });
}
