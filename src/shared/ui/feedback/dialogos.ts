import { preguntar } from './preguntar';

export { preguntar };

/** Says something that has to be acknowledged: a tap that was meant for the screen behind does not take it away. */
export async function avisarDialogo(title: string, text?: string, boton = 'Aceptar'): Promise<void> {
  await preguntar({ title, text, buttons: [{ key: 'ok', text: boton }], dismissable: false });
}

interface Confirmacion {
  title: string;
  text?: string;
  /** Text of the button that goes on. */
  yes: string;
  no?: string;
  /** Something is lost by going on. */
  danger?: boolean;
}

/** Asks whether to go on. A question that is dismissed says no. */
export async function confirmar({ title, text, yes, no = 'Cancelar', danger }: Confirmacion) {
  const respuesta = await preguntar({
    title,
    text,
    buttons: [
      { key: 'no', text: no, style: 'cancel' },
      { key: 'si', text: yes, style: danger ? 'destructive' : 'default' },
    ],
  });
  return respuesta === 'si';
}
