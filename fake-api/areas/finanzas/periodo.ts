import { diaSemana, masDias } from '../../madrid';
import { rechazar } from './ruta';

/** The days that a request's `periodo` and `anio` stand for. No period runs past today. */
export function rangoPedido({ periodo = 'anio', anio }: Record<string, string>, hoy: string) {
  if (periodo === 'hoy') return { desde: hoy, hasta: hoy };
  if (periodo === 'semana') return { desde: masDias(hoy, -((diaSemana(hoy) + 6) % 7)), hasta: hoy };
  if (periodo === 'mes') return { desde: `${hoy.slice(0, 7)}-01`, hasta: hoy };
  if (periodo !== 'anio') rechazar(400, 'periodo_invalido');
  const actual = hoy.slice(0, 4);
  const pedido = anio ?? actual;
  if (!/^2\d{3}$/.test(pedido) || pedido > actual) rechazar(400, 'anio_invalido');
  return { desde: `${pedido}-01-01`, hasta: pedido === actual ? hoy : `${pedido}-12-31` };
}
