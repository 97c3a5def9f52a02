import { mayStillPass } from '@/shared/offline/result';

/**
 * Saves the answers of an evaluation one by one. The choices of one question reach the server in the order in which
 * they were made; different questions do not wait for each other.
 */
export function crearGuardado(enviar: (pregunta: number, opcion: number) => Promise<unknown>) {
  /** The last choice of each question, until the platform holds it. */
  const retenidas = new Map<number, { opcion: number; avisada: boolean }>();
  const envios = new Map<number, Promise<void>>();
  /** Questions whose last save failed, in the order in which they did, and whether the platform refused it. */
  const fallidas = new Map<number, { rechazada: boolean }>();

  async function guardar(pregunta: number, eleccion: { opcion: number }) {
    try {
      await enviar(pregunta, eleccion.opcion);
      fallidas.delete(pregunta);
      if (retenidas.get(pregunta) === eleccion) retenidas.delete(pregunta);
    } catch (error) {
      fallidas.set(pregunta, { rechazada: !mayStillPass(error) });
    }
  }

  function enSuTurno(pregunta: number, envio: () => Promise<void>) {
    const turno = (envios.get(pregunta) ?? Promise.resolve()).then(envio);
    envios.set(pregunta, turno);
    return turno;
  }

  async function repetir(pregunta: number) {
    const eleccion = retenidas.get(pregunta);
    if (eleccion && fallidas.has(pregunta)) await guardar(pregunta, eleccion);
  }

  return {
    responder(pregunta: number, opcion: number) {
      const eleccion = { opcion, avisada: false };
      retenidas.set(pregunta, eleccion);
      void enSuTurno(pregunta, () => guardar(pregunta, eleccion));
    },

    /** The chosen option of each question of which the platform may not know yet. */
    retenidas: () => new Map([...retenidas].map(([pregunta, { opcion }]) => [pregunta, opcion])),

    /** Waits for every save under way, and sends the failed ones once more. */
    async completar() {
      await Promise.all(envios.values());
      for (const pregunta of [...fallidas.keys()]) await enSuTurno(pregunta, () => repetir(pregunta));
    },

    /**
     * Of how many unsaved answers the student is to be warned now. Of none, when all that is left was refused and has
     * been told: sending those again cannot help, and they must not keep the test open.
     */
    avisar() {
      const quedan = [...retenidas].filter(([pregunta]) => fallidas.has(pregunta));
      if (quedan.every(([pregunta, { avisada }]) => avisada && fallidas.get(pregunta)!.rechazada)) return 0;
      for (const [, eleccion] of quedan) eleccion.avisada = true;
      return quedan.length;
    },
  };
}
