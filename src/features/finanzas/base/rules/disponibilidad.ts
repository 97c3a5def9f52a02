export const MOTIVO_SIN_RED = 'Sin conexión: las escrituras se desactivan hasta que vuelva la red.';
export const MOTIVO_SIN_SOCIEDAD = 'Elige una sociedad.';
export const MOTIVO_SOLO_CONSULTA = 'Tu perfil solo puede consultar esta sociedad.';
export const MOTIVO_NO_FACTURAR = 'Este perfil no puede facturar en esta sociedad.';

interface Derechos {
  sociedadElegida: boolean;
  puedeEscribir: boolean;
}

/** Why no invoice can be captured; null when one can. Captures wait on the device, so they need no network. */
export function motivoCaptura({ sociedadElegida, puedeEscribir }: Derechos): string | null {
  if (!sociedadElegida) return MOTIVO_SIN_SOCIEDAD;
  return puedeEscribir ? null : MOTIVO_SOLO_CONSULTA;
}

export const motivoEscritura = ({ conectado, ...derechos }: Derechos & { conectado: boolean }) =>
  conectado ? motivoCaptura(derechos) : MOTIVO_SIN_RED;
