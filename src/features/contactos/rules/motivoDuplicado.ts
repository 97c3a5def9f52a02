/**
 * Gives the platform's message, or a general text when it is null.
 */
export const motivoDuplicado = (message: string | null) => message ?? 'Ya existe un contacto con estos datos';
