/**
 * The `placeholderData` of a query whose key holds its company: the former answer stays on screen while another filter
 * or a longer page loads, but one company's figures never stand under another's name.
 */
export const anteriorDe =
  (empresa: string | null) =>
  <Datos>(anterior: Datos | undefined, consulta?: { queryKey: readonly unknown[] }) =>
    empresa && consulta?.queryKey.includes(empresa) ? anterior : undefined;
