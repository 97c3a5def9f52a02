/*
 * Walks an enrolment from person to signature, one step component at a time. The current step is
 * `paso` in the draft store, and the callbacks move it by writing their result and the next step
 * together, so that a step does not open without the data it needs. Choosing the service and
 * opening the enrolment go through `useAlta` instead. Nothing of this is shown until
 * `useInicioAlta` reports that the draft is ready.
 */
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';

import { FirmaStep } from '../components/firma/FirmaStep';
import { CaptadorStep } from '../components/matricula/CaptadorStep';
import { PermisoStep } from '../components/matricula/PermisoStep';
import { ResumenStep } from '../components/matricula/ResumenStep';
import { ServicioCentroStep } from '../components/matricula/ServicioCentroStep';
import { PersonaStep } from '../components/persona/PersonaStep';
import { useAlta } from '../hooks/useAlta';
import { useInicioAlta } from '../hooks/useInicioAlta';
import { useOpcionesAlta, usePreviaMatricula } from '../queries';
import { mensajeError } from '../rules/mensajeError';
import { useAltaBorradorStore } from '../store';

/**
 * These texts are handed to `salir` from the signature step, when the enrolment already exists;
 * hence each says that it is open.
 */
const ABIERTA = 'Matrícula abierta.';
const SIN_FIRMAR = 'Matrícula abierta. Las firmas quedan pendientes en la portada.';
const A_CORREGIR =
  'La matrícula ya está abierta: corrige el dato en la ficha y retoma las firmas desde la portada.';

/** From a person's document to their signed enrolment. Its place is the draft's, so it can be left at any step. */
export function AltaWizard({ q, retomar }: { q?: string; retomar: boolean }) {
  const { estado, reintentar } = useInicioAlta(retomar);
  const paso = useAltaBorradorStore((borrador) => borrador.paso);
  // `PasoActual` is not mounted before the start has settled, so its hooks do not run on a draft
  // that is still being read. Any state other than 'leyendo' and 'listo' offers a retry.
  if (estado !== 'listo')
    return <Pantalla>{estado === 'leyendo' ? <Cargando /> : <ErrorCarga onRetry={reintentar} />}</Pantalla>;
  // The key gives `SegundoToque` a new instance at each step, with nothing carried over from the
  // one before.
  return (
    <>
      <PasoActual q={q} />
      <SegundoToque key={paso} />
    </>
  );
}

function PasoActual({ q }: { q?: string }) {
  const { borrador, ocupado, set, salir, elegirServicio, abrir } = useAlta();
  // Both queries are called at every step, since hooks cannot sit inside the switch. The options
  // serve three steps: permit, recruiter and summary.
  const opciones = useOpcionesAlta(borrador);
  const previa = usePreviaMatricula(borrador);
  const { captadorCentroId, matriculaId, contactoId } = borrador;

  switch (borrador.paso) {
    case 'persona':
      return (
        <PersonaStep
          q={q}
          onDone={({ personaId, nombre, documento, datos }) =>
            set({ personaId, personaNombre: nombre, documento, datos, paso: 'servicio' })
          }
          onCancel={() => salir(null)}
        />
      );
    // Going forward is left to `elegirServicio`, with `ocupado` marking the wait; only the way
    // back is set here.
    case 'servicio':
      return (
        <ServicioCentroStep
          persona={borrador.personaNombre ?? ''}
          creando={ocupado}
          onElegir={elegirServicio}
          onAtras={() => set({ paso: 'persona' })}
        />
      );
    case 'permiso':
      return (
        <PermisoStep
          opciones={opciones.data}
          cargando={opciones.isLoading}
          error={opciones.error && mensajeError(opciones.error, 'No se pudieron cargar los permisos.')}
          onReintentar={opciones.refetch}
          onElegir={({ id, nombre }) => set({ permisoId: id, permisoNombre: nombre, paso: 'captador' })}
          onAtras={() => set({ paso: 'servicio' })}
        />
      );
    case 'captador':
      return (
        <CaptadorStep
          opciones={opciones.data}
          centroId={borrador.centroId}
          onElegir={(id) => set({ captadorCentroId: id, paso: 'resumen' })}
          onAtras={() => set({ paso: 'permiso' })}
        />
      );
    case 'resumen': {
      // The draft keeps just the id, so the name is looked up in the options. A null id stays
      // null, while id 12 with options not loaded, or not listing it, reads 'Otro centro'.
      const captador = opciones.data?.captadores.find(({ id_centro }) => id_centro === captadorCentroId);
      return (
        <ResumenStep
          persona={borrador.personaNombre}
          centro={borrador.centroNombre}
          permiso={borrador.permisoNombre}
          captador={captadorCentroId === null ? null : captador?.nombre || 'Otro centro'}
          previa={previa.data}
          cargando={previa.isLoading}
          error={previa.error && mensajeError(previa.error, 'No hay tarifa para ese permiso en este centro.')}
          abriendo={ocupado}
          onReintentar={previa.refetch}
          onAbrir={() => void abrir()}
          onAtras={() => set({ paso: 'captador' })}
        />
      );
    }
    // Without an enrolment id there is nothing to sign and nothing is drawn. The key starts the
    // step afresh for another enrolment. Leaving to correct a datum passes true for pending
    // signatures, just as finishing with some unsigned does.
    case 'firma':
      return matriculaId === null ? null : (
        <FirmaStep
          key={matriculaId}
          matriculaId={matriculaId}
          onTerminar={(pendientes) => salir(contactoId, pendientes ? SIN_FIRMAR : ABIERTA, pendientes)}
          onCorregir={() => salir(contactoId, A_CORREGIR, true)}
        />
      );
  }
}
