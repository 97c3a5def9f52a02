/*
 * Shows one bank account: its summary, a list of its movements that can be searched and filtered,
 * and the way into each of them. The state held by `useFiltrosLista` feeds both the controls in
 * the header and the arguments of the query, so choosing a chip changes what is asked for. The
 * account itself comes from the separate query of all accounts, and the screen copes with either
 * answer arriving first.
 */
import { Stack } from 'expo-router';

import {
  BarraBusqueda,
  ChipFiltro,
  ChipOpcion,
  FilaChips,
  FiltrosSheet,
  ListaFinanzas,
  rutaMovimiento,
  useFiltrosLista,
} from '@/features/finanzas/base';
import { unir } from '@/shared/format/texto';
import { useIr } from '@/shared/navigation/useIr';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { useRecarga } from '@/shared/ui/screen/useRecarga';

import { MovimientoRow } from '../components/listas/MovimientoRow';
import { ResumenCuenta } from '../components/listas/ResumenCuenta';
import { useBancos, useMovimientos } from '../queries';

/**
 * `as const` keeps the values as literal types instead of plain strings. "pendientes" is also
 * compared by hand in the component, for the range of dates and for the text of an empty list, so
 * renaming it here means changing it there.
 */
const GRUPOS = {
  sentido: {
    titulo: 'Sentido',
    defecto: 'todos',
    opciones: [
      { value: 'todos', label: 'Todos' },
      { value: 'entradas', label: 'Entradas' },
      { value: 'salidas', label: 'Salidas' },
    ],
  },
  estado: {
    titulo: 'Estado',
    defecto: 'pendientes',
    opciones: [
      { value: 'pendientes', label: 'Pendientes' },
      { value: 'conciliados', label: 'Conciliados' },
      { value: 'todos', label: 'Todos' },
    ],
  },
} as const;

interface BancoScreenProps {
  id: number;
  /** How the filter begins. A counter asks for "pendientes", and counts those of all dates. */
  estado?: string;
}

export function BancoScreen({ id, estado }: BancoScreenProps) {
  const ir = useIr();
  const filtros = useFiltrosLista({
    paso: 30,
    grupos: GRUPOS,
    inicial: { estado },
    todasFechas: estado === 'pendientes',
  });
  const { valores, rango, q, limit, etiquetaPeriodo } = filtros;
  const bancos = useBancos();
  // No offset goes in, and the list takes its rows from a single `items` array: pages are not
  // joined here.
  const movimientos = useMovimientos(id, { ...valores, ...rango, q, limit });
  const { refreshing, onRefresh } = useRecarga(movimientos);
  // Undefined until the accounts have loaded, or when the id is not among them. The summary is
  // then left out and the title falls back to "Cuenta".
  const cuenta = bancos.cuentas.find((una) => una.id === id);
  const total = movimientos.data?.total;

  // The chips set state and sense directly, while the period needs the sheet. All of them go
  // through the same `filtros`, which keeps header, sheet and query in step.
  const cabecera = (
    <>
      {cuenta ? <ResumenCuenta cuenta={cuenta} atrasada={bancos.diasAtraso(id) !== null} /> : null}
      <BarraBusqueda
        busqueda={filtros}
        placeholder="Concepto o importe"
        label="Buscar movimientos"
        filtros={{ activos: filtros.activos, abrir: filtros.abrir, hint: 'Sentido, estado y periodo' }}
      />
      <Pastillas
        white
        label="Estado"
        options={GRUPOS.estado.opciones.map(({ value, label }) => [value, label] as const)}
        value={valores.estado}
        onChange={(valor) => filtros.elegir('estado', valor)}
      />
      <FilaChips cuenta={total} cuentaLabel={`${total} movimientos en la lista`}>
        {GRUPOS.sentido.opciones.map(({ value, label }) => (
          <ChipOpcion
            key={value}
            texto={label}
            elegido={valores.sentido === value}
            onPress={() => filtros.elegir('sentido', value)}
          />
        ))}
        <ChipFiltro texto={etiquetaPeriodo} hint="Cambiar periodo" onPress={filtros.abrir} />
      </FilaChips>
    </>
  );

  // A pull refreshes movements and accounts together, because the summary in the header depends on
  // the second query. The time of update falls back to that of the accounts while the movements
  // have no answer yet, when theirs is 0.
  return (
    <ListaFinanzas
      query={movimientos}
      filas={movimientos.data?.items}
      total={total}
      onMas={filtros.mas}
      masCorto
      masLabel="Cargar más"
      keyExtractor={(mov) => String(mov.id)}
      renderItem={({ item }) => <MovimientoRow mov={item} onPress={(mov) => ir(rutaMovimiento(mov.id))} />}
      cabecera={cabecera}
      vacio={{
        ...(valores.estado === 'pendientes'
          ? { icon: 'check-circle', title: 'Nada pendiente de conciliar' }
          : { title: 'Sin movimientos con estos filtros' }),
        text: unir(etiquetaPeriodo, q && `«${q}»`),
      }}
      actualizado={movimientos.dataUpdatedAt || bancos.dataUpdatedAt}
      recarga={{ refreshing, onRefresh: () => Promise.all([onRefresh(), bancos.refetch()]) }}
    >
      <Stack.Screen options={{ title: cuenta?.nombre || 'Cuenta' }} />
      <FiltrosSheet {...filtros.hoja} />
    </ListaFinanzas>
  );
}
