/*
 * Lists the clients and suppliers of the active company, with a text search and a filter by role.
 * The search state supplies q and limit, which together with the role form the filters of
 * useTerceros; a change in any of them leads to another query. The rows that come back are sorted
 * here before they reach the list, and a tap on one opens its card.
 */
import { useState } from 'react';

import {
  BarraBusqueda,
  ChipOpcion,
  FilaChips,
  ListaFinanzas,
  rutaContactoFinance,
  useBusquedaPaginada,
  useSociedad,
} from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { useRecarga } from '@/shared/ui/screen/useRecarga';

import { ContactoRow } from '../components/ContactoRow';
import { useTerceros } from '../queries';
import { ordenarAlfabetico } from '../rules/tercero';
import type { FiltrosTerceros } from '../services/terceros';

/**
 * Pairs of filter value and chip text; the order here is the order on screen.
 */
const ROLES = [
  ['todos', 'Todos'],
  ['cliente', 'Clientes'],
  ['proveedor', 'Proveedores'],
] as const;

/** The clients and suppliers of the company in use. */
export function ContactosScreen() {
  const { sociedad, dataUpdatedAt } = useSociedad();
  const [rol, setRol] = useState<FiltrosTerceros['rol']>('todos');
  const busqueda = useBusquedaPaginada(40);
  const { q, limit } = busqueda;
  // The three filters are part of the query key, so each combination is cached separately.
  const query = useTerceros({ q, rol, limit });
  const recarga = useRecarga(query);
  const ir = useIr();

  const cabecera = (
    <>
      <BarraBusqueda busqueda={busqueda} placeholder="Nombre o NIF" label="Buscar contactos" />
      <FilaChips cuenta={query.data?.total}>
        {ROLES.map(([uno, texto]) => (
          <ChipOpcion
            key={uno}
            texto={texto}
            elegido={uno === rol}
            onPress={() => {
              // A new role brings another list, so the paging has to start over as well.
              setRol(uno);
              busqueda.alPrincipio();
            }}
          />
        ))}
      </FilaChips>
    </>
  );
  // The sort covers the loaded rows only, so rows that arrive later may slot in between those
  // already shown. While the list has no update time of its own, that of the company stands in.
  return (
    <ListaFinanzas
      query={query}
      filas={query.data && ordenarAlfabetico(query.data.items)}
      total={query.data?.total}
      masCorto
      onMas={busqueda.mas}
      cabecera={cabecera}
      vacio={{
        icon: 'users',
        title: q ? `Nadie coincide con «${q}»` : 'Sin contactos en esta sociedad',
        text: sociedad?.nombre,
      }}
      actualizado={query.dataUpdatedAt || dataUpdatedAt}
      recarga={recarga}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <ContactoRow tercero={item} onPress={() => ir(rutaContactoFinance(item.id))} />
      )}
    />
  );
}
