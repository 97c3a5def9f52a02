import { mayStillPass } from '@/shared/offline/result';

/**
 * Saves the answers of an evaluation one by one. The choices of one question reach the server in the order in which
 * they were made; different questions do not wait for each other.
 */
export function crearGuardado(enviar: (pregunta: number, opcion: number) => Promise<unknown>) {
  const elegidas = new Map<number, number>();
  const envios = new Map<number, Promise<void>>();
  /** Questions whose last save failed, in the order in which they did. */
  const fallidas = new Set<number>();

  const guardar = (pregunta: number, opcion: number) =>
    enviar(pregunta, opcion).then(
      () => void fallidas.delete(pregunta),
      // An answer that the platform refuses, as after it has closed the test, must not keep the student from finishing.
      (error: unknown) => void (mayStillPass(error) ? fallidas.add(pregunta) : fallidas.delete(pregunta)),
    );

  return {
    responder(pregunta: number, opcion: number) {
      elegidas.set(pregunta, opcion);
      const anterior = envios.get(pregunta) ?? Promise.resolve();
      envios.set(
        pregunta,
        anterior.then(() => guardar(pregunta, opcion)),
      );
    },

    /** Waits for every save under way, sends the failed ones once more, and tells how many are still unsaved. */
    async completar() {
      await Promise.all(envios.values());
      for (const pregunta of [...fallidas]) await guardar(pregunta, elegidas.get(pregunta)!);
      return fallidas.size;
    },
  };
}
