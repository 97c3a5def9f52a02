import { useState } from 'react';

import type { Vehiculo } from '../services/registros';

interface Pedido {
  /** The id of the vehicle that the route names. A new `t` asks for it again. */
  vehiculo?: string;
  t?: string;
}

/** The vehicles with the default ones first, and which of them the tab shows. */
export function useVehiculoMostrado(lista: Vehiculo[] | undefined, { vehiculo, t }: Pedido) {
  const todos = lista ?? [];
  const vehiculos = [
    ...todos.filter((uno) => uno.es_por_defecto),
    ...todos.filter((uno) => !uno.es_por_defecto),
  ];
  const [index, setIndex] = useState(0);
  const ultimo = Math.max(0, vehiculos.length - 1);
  if (index > ultimo) setIndex(ultimo);

  // The query cache keeps a list's identity for as long as its content stays the same.
  const [visto, setVisto] = useState<Pedido & { lista?: Vehiculo[] }>({});
  if (visto.lista !== lista || visto.vehiculo !== vehiculo || visto.t !== t) {
    setVisto({ lista, vehiculo, t });
    const pedido = vehiculos.findIndex(({ id_vehiculo }) => String(id_vehiculo) === vehiculo);
    if (pedido >= 0) setIndex(pedido);
  }
  return { vehiculos, index, setIndex, mostrado: vehiculos[index] };
}
