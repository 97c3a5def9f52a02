import { readFileSync } from 'node:fs';
import path from 'node:path';

import { type Call, ok, refuse } from '../../http';
import { pdfDe } from '../../pdf';
import type { DemoVehiculo } from './flota';
import { BASE, type Fichero, ficherosDe, FORMULARIO_INVALIDO, type Garaje, textosDe } from './garaje';

interface DemoPapel {
  vehiculo_id: number;
  tipo: string;
  file_id: string;
  mime_type: string;
  actualizado_at: string;
  estado?: string;
}

const MAX_PAGINAS = 20;
const PERMISO = readFileSync(path.join(__dirname, '../../files/permiso.jpg'));

const pdf = (...paginas: string[][]): Fichero => ({ type: 'application/pdf', bytes: pdfDe(paginas) });

const fichaTecnica = ({ matricula, marca, modelo }: DemoVehiculo) =>
  pdf(
    ['Tarjeta de inspección técnica', `Matrícula: ${matricula}`, `Marca: ${marca}`, `Modelo: ${modelo}`],
    ['Reformas autorizadas', 'Doble mando para la enseñanza de la conducción'],
  );

const poliza = ({ matricula, vto_seguro }: DemoVehiculo) =>
  pdf(['Póliza de seguro', 'Tomador: Autoescuela Faro', `Vehículo: ${matricula}`, `Hasta: ${vto_seguro}`]);

/** The papers of the vehicles: the first has all three, the second only its technical sheet. */
export function rutasPapeles({ on, onVehiculo, vehiculos, asignados, guardar, servir, dia }: Garaje) {
  const papeles: DemoPapel[] = [];
  const de = (id: number) => papeles.filter(({ vehiculo_id }) => vehiculo_id === id);

  function archivar({ id_vehiculo }: DemoVehiculo, tipo: string, fichero: Fichero, estado?: string) {
    const papel = { file_id: guardar(fichero), mime_type: fichero.type, actualizado_at: dia(), estado };
    const anterior = de(id_vehiculo).find((uno) => uno.tipo === tipo);
    if (anterior) Object.assign(anterior, papel);
    else papeles.push({ vehiculo_id: id_vehiculo, tipo, ...papel });
    return papel;
  }

  const [primero, segundo] = vehiculos as [DemoVehiculo, DemoVehiculo];
  archivar(primero, 'ficha_tecnica', fichaTecnica(primero));
  archivar(primero, 'permiso_circulacion', { type: 'image/jpeg', bytes: PERMISO });
  archivar(primero, 'poliza', poliza(primero));
  archivar(segundo, 'ficha_tecnica', fichaTecnica(segundo));

  on('GET', '/mobile/vehiculos/asignados/documentos', (call) => {
    const ids = asignados(call).map(({ id_vehiculo }) => id_vehiculo);
    return ok({ vehiculos: ids, documentos: ids.flatMap(de) });
  });
  onVehiculo('GET', '/mobile/vehiculos/:id/documentos', ({ id_vehiculo }) =>
    ok({ documentos: de(id_vehiculo) }),
  );
  onVehiculo('GET', '/mobile/vehiculos/:id/documentos/:file', ({ id_vehiculo }, { params }) =>
    servir(de(id_vehiculo).find(({ file_id }) => file_id === params.file)?.file_id),
  );

  function subir(vehiculo: DemoVehiculo, call: Call, esPoliza: boolean) {
    const textos = textosDe(call, ['pages', 'sustituir', ...(esPoliza ? [] : ['tipo'])]);
    const paginas = ficherosDe(call, 'pages');
    if (!textos) return FORMULARIO_INVALIDO;
    const { tipo = 'poliza', sustituir } = textos;
    if (!esPoliza && !['ficha_tecnica', 'permiso_circulacion'].includes(tipo))
      return refuse(400, 'tipo_invalido');
    if (paginas.length === 0) return refuse(400, 'paginas_requeridas');
    if (paginas.length > MAX_PAGINAS) return refuse(400, 'demasiadas_paginas', { max: MAX_PAGINAS });
    if (sustituir !== '1' && de(vehiculo.id_vehiculo).some((papel) => papel.tipo === tipo))
      return refuse(409, esPoliza ? 'poliza_existente' : 'documento_existente');
    // The real platform binds the pages into one PDF. Here one page stays a picture, and several are only listed.
    const fichero =
      paginas.length === 1
        ? { type: 'image/jpeg', bytes: paginas[0]!.bytes }
        : pdf(...paginas.map(({ filename }, i) => [`Página ${i + 1}`, filename!]));
    return ok(archivar(vehiculo, tipo, fichero, esPoliza ? 'por_completar' : undefined));
  }
  onVehiculo('POST', `${BASE}/:id/documentos`, (vehiculo, call) => subir(vehiculo, call, false));
  onVehiculo('POST', `${BASE}/:id/seguros/documento`, (vehiculo, call) => subir(vehiculo, call, true));

  return papeles;
}
