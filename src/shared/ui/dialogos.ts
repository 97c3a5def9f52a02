import { preguntar } from './preguntar';

export { preguntar };

/** Says something that has to be acknowledged. */
export async function avisarDialogo(titulo: string, texto?: string, boton = 'Aceptar'): Promise<void> {
  await preguntar({ titulo, texto, botones: [{ clave: 'ok', texto: boton }] });
}
