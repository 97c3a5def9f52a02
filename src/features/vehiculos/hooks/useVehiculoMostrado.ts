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
  /** The vehicle that was chosen. It stays when the list comes in another order: the next entry is meant for it. */
  const [elegido, setElegido] = useState<number>();
  const [atendido, setAtendido] = useState<Pedido>({});

  const lugarDe = (id: string) => vehiculos.findIndex(({ id_vehiculo }) => String(id_vehiculo) === id);
  // The route is heard once: an entry changes the list, and the tab must not go back to a notice's vehicle.
  const pedido = atendido.vehiculo === vehiculo && atendido.t === t ? -1 : lugarDe(String(vehiculo));
  if (pedido >= 0) setAtendido({ vehiculo, t });
  const suyo = pedido >= 0 ? pedido : lugarDe(String(elegido));
  const lugar = suyo >= 0 ? suyo : Math.min(index, Math.max(0, vehiculos.length - 1));
  const mostrado = vehiculos[lugar];
  if (lugar !== index) setIndex(lugar);
  if ((pedido >= 0 || elegido !== undefined) && mostrado?.id_vehiculo !== elegido)
    setElegido(mostrado?.id_vehiculo);

  return {
    vehiculos,
    index: lugar,
    setIndex(nuevo: number) {
      setIndex(nuevo);
      setElegido(vehiculos[nuevo]?.id_vehiculo);
    },
    mostrado,
  };
}
