type Texto = string | null | undefined;

type ConDomicilio = Partial<
  Record<'domicilio' | 'direccion' | 'codigo_postal' | 'localidad' | 'provincia', Texto>
>;

const llenos = (textos: Texto[]) => textos.map((texto) => texto?.trim() ?? '').filter(Boolean);

/** Street, postcode with town, and province, a line each; null when there is none of them. */
export function domicilioCompleto(contacto: ConDomicilio): string | null {
  const { domicilio, direccion, codigo_postal, localidad, provincia } = contacto;
  const calle = llenos((domicilio?.trim() || direccion || '').split(','));
  // A chip writes the town and the province behind the street.
  const lugares = llenos([localidad, provincia]).map((lugar) => lugar.toUpperCase());
  while (calle.length > 1 && lugares.includes(calle.at(-1)!.toUpperCase())) calle.pop();
  return (
    llenos([calle.join(', '), llenos([codigo_postal, localidad]).join(' '), provincia]).join('\n') || null
  );
}

export const domicilioUnaLinea = (texto: string) => llenos(texto.split('\n')).join(', ');

/** The address in the phone's own maps app, where it has one, and in the web map that lies at `origenWeb`. */
export function urlMapa(domicilio: string, plataforma: string, origenWeb: string) {
  const buscado = encodeURIComponent(domicilioUnaLinea(domicilio));
  const esquema = plataforma === 'android' ? 'geo' : plataforma === 'ios' ? 'maps' : null;
  return {
    nativa: esquema && `${esquema}:0,0?q=${buscado}`,
    web: `${origenWeb.replace(/\/+$/, '')}/maps/search/?api=1&query=${buscado}`,
  };
}
