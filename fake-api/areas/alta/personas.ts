/*
 * Looks people up by document, registers new ones and gives them a sheet at a centre. A person may
 * be known from a contact sheet or only from `altas.personas`, and registering checks both so that
 * one document keeps one `persona_id`. The sheet is made in a later call with that id, through
 * `fichaEn`.
 */
import { ok, type On, refuse } from '../../http';
import { type Altas, fichaEn, tieneJusto } from './modelo';

const PERSONA = 'nombre apellido1 apellido2 dni_nie tipo_documento fecha_nacimiento telefono email origen';
/**
 * The whole number must match, in capitals; the control letter is not worked out. A type missing
 * here gives `undefined`, which the callers' `?.` turns into a refusal.
 */
const NUMERO: Record<string, RegExp | undefined> = {
  DNI: /^\d{8}[A-Z]$/,
  NIE: /^[XYZ]\d{7}[A-Z]$/,
  Pasaporte: /^[A-Z\d]{5,15}$/,
};

export function personas(on: On, altas: Altas) {
  const { fichero } = altas;
  const fichasDe = (documento: string) =>
    fichero.contactos
      .filter(({ dni_nie, persona_id }) => dni_nie === documento && persona_id !== null)
      .map(({ persona_id, id_contacto, nombre_completo, id_centro, telefono, email }) => ({
        persona_id,
        id_contacto,
        nombre_completo,
        centro: fichero.centros.find((centro) => centro.id_centro === id_centro)?.nombre ?? '',
        telefono,
        email,
      }));

  on('GET', '/mobile/personas', ({ query: { documento = '', tipo = '' } }) =>
    NUMERO[tipo]?.test(documento)
      ? ok({ fichas_en_alcance: fichasDe(documento) })
      : refuse(400, 'documento_invalido'),
  );

  on('POST', '/mobile/personas', ({ body }) => {
    if (!tieneJusto(body, PERSONA)) return refuse(400, 'cuerpo_invalido');
    const { origen: _, ...datos } = body;
    // `tieneJusto` only proves that the members are there, so empty values of the two required
    // ones are caught here and named in the answer.
    const campos = ['nombre', 'dni_nie'].filter((campo) => !datos[campo]);
    if (campos.length > 0) return refuse(400, 'faltan_datos', { campos });
    if (!NUMERO[datos.tipo_documento]?.test(datos.dni_nie)) return refuse(400, 'documento_invalido');
    const fichas_en_alcance = fichasDe(datos.dni_nie);
    const conocida = fichas_en_alcance[0] ?? altas.personas.find(({ dni_nie }) => dni_nie === datos.dni_nie);
    // The first new person gets 801, the next 802. A known person keeps the id and stored data;
    // what was sent does not overwrite them.
    const persona_id = conocida?.persona_id ?? 801 + altas.personas.length;
    const nombre_completo = [datos.nombre, datos.apellido1, datos.apellido2].filter(Boolean).join(' ');
    if (!conocida) altas.personas.push({ ...datos, persona_id, nombre_completo });
    return ok({ persona_id, fichas_en_alcance });
  });

  on('POST', '/mobile/personas/:id/ficha', ({ params, body }) => {
    if (
      !tieneJusto(body, 'servicio centro_id dni_nie') ||
      !/^(formacion|gestoria|contacto)$/.test(body.servicio)
    )
      return refuse(400, 'cuerpo_invalido');
    // An id that is not a number becomes NaN, matches nobody and ends in 404.
    const ficha = fichaEn(altas, Number(params.id), body.centro_id, {
      ...body.datos,
      servicio: body.servicio,
    });
    return ficha ? ok({ id_contacto: ficha.id_contacto }) : refuse(404, 'no_encontrado');
  });
}
