/** The link that dials a number, however it was written down. */
export const telefonoHref = (telefono: string) => `tel:${telefono.replace(/[^\d+]/g, '')}`;
