/** A photo as a part of a form, named after what it shows and this moment, and a page after its place too. */
export const fotoJpeg = (uri: string, nombre: string, pagina?: number) => ({
  uri,
  name: `${nombre}_${Date.now()}${pagina === undefined ? '' : `_${pagina}`}.jpg`,
  type: 'image/jpeg' as const,
});
