/*
 * Prepares the documents of an enrolment, serves the page where each signer signs, and previews
 * and records the sending of the link by WhatsApp. `preparar` gives every signer a token, the
 * first route hands it out inside a link, and a POST to that link marks the signer as having
 * signed. All state sits in the shared enrolments, so a token can be signed only after its
 * document was prepared.
 */
import { type Answer, type Call, ok, type On, refuse } from '../../http';
import { diaDe } from '../../madrid';
import type { Altas, DemoMatricula } from './modelo';

const TITULOS = {
  contrato: 'Contrato de enseñanza',
  proteccion_datos: 'Protección de datos',
  solicitud_dgt: 'Solicitud de Pruebas de Aptitud',
};

/**
 * One page serves every token: its script posts to the page's own address, so the GET and POST
 * routes must keep the same path. The button is hidden only on success, which leaves a failed
 * signature open to another try.
 */
const PAGINA = `<!doctype html><html lang="es"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>Firma</title>
<body style="font: 17px system-ui; margin: 24px; text-align: center">
<p role="status">He leído el documento y estoy de acuerdo.</p>
<button style="font: inherit; padding: 12px 32px">Firmar</button>
<script>
  document.querySelector('button').onclick = async ({ target }) => {
    const { ok } = await fetch(location.href, { method: 'POST' });
    document.querySelector('p').textContent = ok ? 'Documento firmado.' : 'No se pudo firmar.';
    target.hidden = ok;
  };
</script>`;

/** Adds a document, unless the enrolment has it. The guardian signs whatever the student signs. */
function preparar({ id, contacto, padre, documentos }: DemoMatricula, tipo: keyof typeof TITULOS) {
  // Makes a repeated call harmless: a document already there keeps its signers, their tokens and
  // their signatures.
  if (documentos.some((documento) => documento.tipo === tipo)) return;
  // The student comes first and the guardian second, so the contract of enrolment 900 gets the
  // tokens `900-contrato-0` and `900-contrato-1`.
  const firmantes = [contacto.nombre_completo, ...(padre ? [padre] : [])].map((nombre, i) => ({
    nombre,
    firmado: false,
    token: `${id}-${tipo}-${i}`,
  }));
  documentos.push({ tipo, titulo: TITULOS[tipo], firmantes });
}

/** The documents of an enrolment, their signing pages and the link that leads to them. */
export function firmas(on: On, { matriculas, fichero }: Altas, now: () => Date) {
  // Finds the enrolment before the handler runs, so handlers wrapped in it can rely on having one;
  // an unknown id ends in 404.
  const conMatricula = (handler: (matricula: DemoMatricula, call: Call) => Answer) => (call: Call) => {
    const matricula = matriculas.find(({ id }) => String(id) === call.params.id);
    return matricula ? handler(matricula, call) : refuse(404, 'no_encontrada');
  };
  // Adds 18 to the year and compares the dates as text. Someone born on 2008-05-10 gives
  // 2026-05-10 and is no longer a minor on that very day. An unknown birth date does not count as
  // a minor.
  const esMenor = (nacimiento: string | null) =>
    nacimiento !== null && `${Number(nacimiento.slice(0, 4)) + 18}${nacimiento.slice(4)}` > diaDe(now());

  on(
    'POST',
    '/mobile/matriculas/:id/firmar',
    conMatricula((matricula, { body, headers }) => {
      const { padre, incluir_solicitud, ...resto } = body ?? {};
      // `padre` may be left out but not null, and a member other than these two is refused.
      if (!body || padre === null || Object.keys(resto).length > 0) return refuse(400, 'cuerpo_invalido');
      // The first guardian's name stays; later calls do not replace it. This runs before the check
      // on age so that a guardian named in the same call counts.
      matricula.padre ??= padre?.nombre ?? null;
      if (esMenor(matricula.contacto.fecha_nacimiento) && !matricula.padre)
        return refuse(422, 'menor_requiere_padre');
      preparar(matricula, 'contrato');
      preparar(matricula, 'proteccion_datos');
      if (incluir_solicitud === true) preparar(matricula, 'solicitud_dgt');
      // Enrolment 900 gets the number 0140 after the year, as 900 - 760 is 140. Tokens are taken
      // out of the signers and returned only inside the link, built on the host that the caller
      // used.
      return ok({
        numero_matricula: `${diaDe(now()).slice(0, 4)}/0${matricula.id - 760}`,
        documentos: matricula.documentos.map(({ firmantes, ...documento }) => ({
          ...documento,
          firmantes: firmantes.map(({ token, ...firmante }) => ({
            ...firmante,
            url: `http://${headers.host}/firmar/${token}`,
          })),
        })),
      });
    }),
  );

  // The page is served for any token; an unknown one is refused only when the button posts.
  on('GET', '/firmar/:token', () => ok(Buffer.from(PAGINA), { 'content-type': 'text/html' }), { open: true });
  on(
    'POST',
    '/firmar/:token',
    ({ params }) => {
      const firmante = matriculas
        .flatMap(({ documentos }) => documentos.flatMap(({ firmantes }) => firmantes))
        .find(({ token }) => token === params.token);
      if (!firmante) return refuse(404, 'enlace_caducado');
      firmante.firmado = true;
      return ok({ ok: true });
    },
    { open: true },
  );

  /** The phones on all of a person's sheets. */
  const telefonosDe = ({ contacto }: DemoMatricula) => [
    ...new Set(
      [contacto, ...fichero.contactos]
        .filter(({ persona_id }) => persona_id === contacto.persona_id)
        .flatMap(({ telefono }) => telefono ?? []),
    ),
  ];

  on(
    'GET',
    '/mobile/matriculas/:id/firma-whatsapp',
    conMatricula((matricula, { query }) => {
      if (query.preview !== '1') return refuse(400, 'consulta_invalida');
      const { nombre_completo: nombre, persona_id } = matricula.contacto;
      // The enrolled sheet's own number comes first, ahead of those on the person's other sheets,
      // and so is the default.
      const telefonos = telefonosDe(matricula);
      return ok({
        nombre,
        telefono: query.telefono ?? telefonos[0] ?? '',
        telefonos: telefonos.map((telefono) => ({
          telefono,
          compartidoCon: fichero.contactos
            .filter((otro) => otro.telefono === telefono && otro.persona_id !== persona_id)
            .map(({ nombre_completo }) => nombre_completo),
        })),
        yaEnviado: matricula.enlaceEnviado,
        preview: `Hola, ${nombre}. Ya puedes firmar los documentos de tu matrícula en Faro Formación Vial. El enlace caduca en 24 horas.`,
        bloqueo: telefonos.length === 0 ? 'La ficha no tiene ningún móvil.' : undefined,
      });
    }),
  );

  on(
    'POST',
    '/mobile/matriculas/:id/firma-whatsapp',
    conMatricula((matricula, { body }) => {
      const telefonos = telefonosDe(matricula);
      // With no number in the body the first one is used. A student without phones ends here too,
      // because `undefined` is not in the empty list.
      if (!telefonos.includes(body?.telefono ?? telefonos[0]))
        return refuse(422, 'sin_telefono', { mensaje: 'Ese móvil no es del alumno.' });
      matricula.enlaceEnviado = now().toISOString();
      return ok({ ok: true });
    }),
  );
}
