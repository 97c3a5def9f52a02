import type { Area } from '../../area';
import { diaDe, masDias } from '../../madrid';
import { fotoDeOdometro, fotoDeTicket } from './dibujos';
import { rutasFicha } from './ficha';
import { flota } from './flota';
import { garaje } from './garaje';
import { rutasGastos } from './gastos';
import { rutasItv } from './itv';
import { rutasKilometros } from './kilometros';
import { rutasPapeles } from './papeles';
import { rutasAvisos } from './vencimientos';

/** The instructors' vehicles with their deadlines, histories and papers. */
export const vehiculos = ((on, { now }) => {
  const dia = (dias = 0) => masDias(diaDe(now()), dias);
  const comun = garaje(on, flota(dia), dia);
  for (const { tickets, auditoria } of comun.vehiculos) {
    for (const ticket of tickets)
      if (ticket.file_id) comun.ficheros.set(ticket.file_id, fotoDeTicket(ticket));
    if (auditoria?.file_id) comun.ficheros.set(auditoria.file_id, fotoDeOdometro(auditoria.km));
  }
  const informeItv: Record<string, unknown> = {};

  rutasFicha(comun);
  rutasAvisos(comun);
  rutasKilometros(comun);
  rutasGastos(comun);
  rutasItv(comun, informeItv);
  return { vehiculos: comun.vehiculos, papeles: rutasPapeles(comun), informeItv, dia };
}) satisfies Area;
