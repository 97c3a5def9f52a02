/*
 * Lists the assigned students and opens the one that is chosen. One query feeds both the list and
 * its reload, and after a failed refresh the error view replaces the list. The marks of new
 * assignments come from a hook of their own.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

import { useAlumnosAsignados, useAlumnosNuevos } from '@/features/agenda';
import { useIr } from '@/shared/navigation/useIr';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';

import { ListaAlumnos } from '../components/ListaAlumnos';
import { sinDatosTrasFallo } from '../rules/sinDatosTrasFallo';

/** The new assignments stay marked while the instructor looks at them: they count as seen when the tab is left. */
function useNuevosHastaSalir() {
  const { nuevos, marcarTodosVistos } = useAlumnosNuevos();
  // Holds the latest `marcarTodosVistos`, so the focus effect below can call it without depending
  // on it.
  const marcar = useRef(marcarTodosVistos);
  // Without a dependency list this runs after each render and keeps the ref current.
  useEffect(() => {
    marcar.current = marcarTodosVistos;
  });
  // The inner function is the cleanup, run on blur or unmount. The callback must stay the same
  // between renders: a new one would run the cleanup while the tab is still in view and clear the
  // marks too early.
  useFocusEffect(useCallback(() => () => marcar.current(), []));
  return nuevos;
}

/** The tab of the instructor's students. */
export function AlumnosScreen() {
  const ir = useIr();
  const consulta = useAlumnosAsignados();
  const recarga = useRecarga(consulta);
  const nuevos = useNuevosHastaSalir();
  const abrir = (id: number) => ir({ pathname: '/(app)/(profesor)/alumno/[id]', params: { id } });
  return (
    <Pantalla scroll={false}>
      <Carga
        query={sinDatosTrasFallo(consulta)}
        error={{ icon: 'alert-triangle', title: 'Error al cargar alumnos' }}
      >
        {(asignados) => (
          <ListaAlumnos asignados={asignados} nuevos={nuevos} recarga={recarga} onAbrir={abrir} />
        )}
      </Carga>
    </Pantalla>
  );
}
