/*
 * Shows the readiness score, today's plan and the details for one exam category. Data come in a
 * chain: the access gives the enrolment, categories and token, the chosen category and the token
 * feed the preparation query, and the enrolment picks the plan. Until the access is settled only a
 * spinner is drawn, and pulling to refresh walks the same chain in order.
 */
import { useRouter } from 'expo-router';

import { useAulaAcceso, usePreparacion, useReintentar } from '@/features/aula/base';
import { ChipsCategoria, destinoTest, useCategoria } from '@/features/aula/tests';
import { statusDe } from '@/shared/api/statusDe';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';

import { DetallePreparacion } from '../components/DetallePreparacion';
import { NotaPreparacion } from '../components/NotaPreparacion';
import { PlanDeHoy } from '../components/PlanDeHoy';
import { usePlan } from '../hooks/usePlan';
import { masFlojo } from '../rules/preparacion';

/** How ready the student is for the exam, and what to do today. */
export function PreparacionScreen() {
  const router = useRouter();
  const acceso = useAulaAcceso();
  const { categoria, elegir } = useCategoria(acceso.data?.categorias);
  const preparacion = usePreparacion(categoria, acceso.data?.token);
  const recarga = useRecarga({
    isRefetching: acceso.isRefetching || preparacion.isRefetching,
    async refetch() {
      // The preparation is asked for with the new access.
      await acceso.refetch();
      // Calling refetch runs a query even when it is disabled, so this check holds back one that
      // is not ready to run.
      if (preparacion.isEnabled) await preparacion.refetch();
    },
  });
  const reintentar = useReintentar(preparacion);
  const { plan, fijarDias, quitarFecha } = usePlan(acceso.data?.matriculaId);
  // Does nothing while there is no category, as the route of a test needs one.
  const empezar = (modo: string, n: number) =>
    categoria !== null && router.navigate(destinoTest(categoria, modo, n));

  if (acceso.isPending) {
    return (
      <Pantalla>
        <Cargando />
      </Pantalla>
    );
  }
  // A missing enrolment shows in two ways: as a state in the answer, or as a 404 with no answer at
  // all. Once there are data, their state decides and a later error is not looked at.
  const sinMatricula = acceso.data ? acceso.data.estado === 'sin_matricula' : statusDe(acceso.error) === 404;
  if (sinMatricula || !acceso.data) {
    return (
      <Pantalla>
        {sinMatricula ? (
          <Vacio
            icon="book"
            title="Sin matrícula de aula"
            text="No hay una matrícula de aula activa para tu cuenta. Habla con tu centro."
          />
        ) : (
          <ErrorCarga
            icon="wifi-off"
            text="Revisa tu conexión e inténtalo de nuevo."
            onRetry={acceso.refetch}
            loading={acceso.isFetching}
          />
        )}
      </Pantalla>
    );
  }

  // Data come first, so a refresh that fails leaves the figures on screen. The last branch is
  // reached with no data, no loading and no error, as with a query that is disabled.
  return (
    <Pantalla refreshControl={<Recarga {...recarga} />}>
      <Text variant="title" accessibilityRole="header">
        Mi preparación
      </Text>
      {categoria !== null ? (
        <ChipsCategoria categorias={acceso.data.categorias ?? []} elegida={categoria} onElegir={elegir} />
      ) : null}
      {preparacion.data ? (
        <>
          <NotaPreparacion preparacion={preparacion.data} />
          <PlanDeHoy
            plan={plan}
            flojo={masFlojo(preparacion.data.bloques)?.titulo ?? null}
            onRepaso={() => empezar('evolucion', 20)}
            onExamen={() => empezar('examen_dgt', 30)}
            onAjustar={() => router.navigate('/(app)/(alumno)/onboarding')}
            onPlazo={fijarDias}
            onQuitarFecha={quitarFecha}
          />
          <DetallePreparacion {...preparacion.data} />
        </>
      ) : preparacion.isLoading ? (
        <Cargando />
      ) : preparacion.error ? (
        <ErrorCarga onRetry={reintentar} loading={preparacion.isFetching} />
      ) : (
        <Vacio icon="bar-chart-2" title="No hay datos de preparación para esta categoría." />
      )}
    </Pantalla>
  );
}
