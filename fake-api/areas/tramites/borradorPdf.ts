/*
 * Builds the PDF draft of a contract or mandate from a procedure's current data and changes
 * nothing in it. The document's signers decide whose tax number must be known first.
 */
import { type Answer, ok, refuse } from '../../http';
import { pdfDe } from '../../pdf';
import type { DemoTramite, Rol } from './modelo';

export const DOCS: Record<string, { titulo: string; firmantes: Rol[] }> = {
  contrato: { titulo: 'Contrato de compraventa', firmantes: ['comprador', 'vendedor'] },
  'mandato-adquirente': { titulo: 'Mandato del comprador', firmantes: ['comprador'] },
  'mandato-transmisor': { titulo: 'Mandato del vendedor', firmantes: ['vendedor'] },
};

const CAMPOS = { matricula: 'Matrícula', bastidor: 'Bastidor', kilometros: 'Kilómetros', precio: 'Precio' };

/** The draft of a document. A contract names in a header the fields that it leaves blank. */
export function borradorPdf(tramite: DemoTramite, doc: string): Answer {
  // An own-key test, since a plain lookup would also find inherited names such as 'toString'.
  if (!Object.hasOwn(DOCS, doc)) return refuse(400, 'doc_invalido');
  const { titulo, firmantes } = DOCS[doc]!;
  const sinDatos = firmantes.filter((rol) => !tramite.partes[rol].nif);
  // One missing party is named, as in faltan_datos_vendedor; two give faltan_datos_partes.
  if (sinDatos.length > 0) return refuse(422, `faltan_datos_${sinDatos.length > 1 ? 'partes' : sinDatos[0]}`);

  const campos = Object.keys(CAMPOS) as (keyof typeof CAMPOS)[];
  // Procedure 57 has no bastidor or kilometros, so its contract carries the header
  // 'bastidor,kilometros'. Mandates print the same blanks without the header.
  const huecos = doc === 'contrato' ? campos.filter((campo) => tramite[campo] === undefined) : [];
  const lineas = [
    ...firmantes.map((rol) => {
      const { nombre, apellido1, apellido2, nif } = tramite.partes[rol];
      return `Como ${rol}: ${[nombre, apellido1, apellido2].filter(Boolean).join(' ')}, ${nif}`;
    }),
    ...campos.map((campo) => `${CAMPOS[campo]}: ${tramite[campo] ?? '__________'}`),
  ];
  return ok(pdfDe([[titulo, `BORRADOR · Trámite ${tramite.id}`, ...lineas]]), {
    'content-type': 'application/pdf',
    ...(huecos.length > 0 && { 'x-contrato-huecos': huecos.join(',') }),
  });
}
