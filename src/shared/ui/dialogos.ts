import { preguntar } from './preguntar';

export { preguntar };

/** Says something that has to be acknowledged. */
export async function avisarDialogo(titulo: string, texto?: string, boton = 'Aceptar'): Promise<void> {
  await preguntar({ titulo, texto, botones: [{ clave: 'ok', texto: boton }] });
}

interface Confirmacion {
  titulo: string;
  texto?: string;
  /** Text of the button that goes on. */
  si: string;
  no?: string;
  /** Something is lost by going on. */
  peligro?: boolean;
}

/** Asks whether to go on. A question that is dismissed says no. */
export async function confirmar({ titulo, texto, si, no = 'Cancelar', peligro }: Confirmacion) {
  const respuesta = await preguntar({
    titulo,
    texto,
    botones: [
      { clave: 'no', texto: no, estilo: 'cancel' },
      { clave: 'si', texto: si, estilo: peligro ? 'destructive' : 'default' },
    ],
  });
  return respuesta === 'si';
}
