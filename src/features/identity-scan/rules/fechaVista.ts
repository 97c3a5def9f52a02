/** Day, month and year of a text that has them; other texts stay as they are. */
export function fechaVista(valor: string): string {
  const [ano, mes, dia] = valor.split('-');
  return ano && mes && dia ? `${dia}/${mes}/${ano}` : valor;
}
