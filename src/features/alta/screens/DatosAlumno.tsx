/*
 * Takes a record that has been read or typed through centre, details and contact, and then saves
 * it. Creating and updating are separate hooks that share one `desenlace`, so either way the
 * result ends in the same message and the same camera. A creation that meets an existing contact
 * opens the duplicate dialog, from which the user can update that contact, visit it or create
 * another anyway. An update first shows its list of changes and waits for confirmation.
 */
import { useState } from 'react';

import { PERSONA_SIN_GUARDAR } from '@/features/contactos';
import { AlumnoDataForm, CapturaDocumentosModal } from '@/features/identity-scan';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';
import { useIr } from '@/shared/navigation/useIr';
import { useVolver } from '@/shared/navigation/useVolver';
import FeedbackModal from '@/shared/ui/feedback/FeedbackModal';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

import { ActualizarContactoModal } from '../components/nuevo/ActualizarContactoModal';
import { DuplicateAlumnoModal } from '../components/nuevo/DuplicateAlumnoModal';
import { PasoCentro } from '../components/nuevo/PasoCentro';
import { PasoContacto } from '../components/nuevo/PasoContacto';
import { useActualizarContacto } from '../hooks/nuevo/useActualizarContacto';
import type { CentroAlumno } from '../hooks/nuevo/useCentroAlumno';
import { useCrearAlumno } from '../hooks/nuevo/useCrearAlumno';
import { useDesenlace } from '../hooks/nuevo/useDesenlace';
import type { CaminoLectura } from '../hooks/useLectura';
import { numeroDe } from '../rules/documento';
import { hayDatos, tipoDe } from '../rules/lectura';

/** The new student's screen once there is a record: centre, details, phone, and what comes of saving them. */
export function DatosAlumno({ lectura, eleccion }: { lectura: CaminoLectura; eleccion: CentroAlumno }) {
  const ir = useIr();
  const volver = useVolver();
  const hayCentros = eleccion.centros.length > 0;
  // Decided once, on mounting: centres that arrive later do not move the user to the centre step.
  const [paso, setPaso] = useState<'centro' | 'form' | 'contacto'>(hayCentros ? 'centro' : 'form');
  const desenlace = useDesenlace();
  const { crearAlumno, creando, duplicado, soltarDuplicado } = useCrearAlumno(lectura, eleccion, desenlace);
  const actualizacion = useActualizarContacto(lectura, eleccion, desenlace);
  // The dialogs are shown or hidden by the live values, but take their text from the last one
  // present, so they do not go blank while they fade out.
  const { existing, message } = useLastPresent(duplicado) ?? {};
  const revision = useLastPresent(actualizacion.revision);
  const { creado, guardado, enCamara } = desenlace;
  // Compares by identity: after a save, the warning stays off as long as `lectura.data` is the
  // very object that was saved. Once another takes its place, leaving warns again, unless the
  // student has been created.
  useAvisoAlSalir(() => !creado && guardado !== lectura.data && hayDatos(lectura), PERSONA_SIN_GUARDAR);

  /** A dialog that fades out has been answered. */
  const elegir = (hacer: () => void) => () => {
    // The test must be on `duplicado`, since `existing` still holds its last value during the fade
    // and a second tap would act twice.
    if (!duplicado) return;
    soltarDuplicado();
    hacer();
  };

  // Cancelling the details goes back to the centre step, or to the choice of reading method when
  // there are no centres. The first save calls `crearAlumno(false)`; true is passed just from the
  // duplicate dialog. The camera takes number and type from `enCamara.data`, not from the form, so
  // the photos go with the record it was opened for.
  return (
    <>
      {paso === 'centro' ? (
        <PasoCentro eleccion={eleccion} onSiguiente={() => setPaso('form')} onCancel={volver} />
      ) : paso === 'form' ? (
        <AlumnoDataForm
          data={lectura.data}
          docMode={lectura.docMode}
          ctaLabel="Siguiente"
          isSaving={false}
          onChangeData={lectura.editar}
          onSave={() => setPaso('contacto')}
          onCancel={() => (hayCentros ? setPaso('centro') : lectura.ir('metodo'))}
        />
      ) : (
        <PasoContacto
          data={lectura.data}
          guardando={creando || actualizacion.actualizando || desenlace.subiendo}
          creado={creado}
          onChange={lectura.editar}
          onGuardar={() => crearAlumno(false)}
          onAtras={() => setPaso('form')}
        />
      )}
      <SegundoToque key={paso} />
      <DuplicateAlumnoModal
        visible={duplicado !== null}
        existing={existing}
        message={message}
        onActualizar={elegir(() => existing && actualizacion.actualizarConEscaneado(existing))}
        onVerExistente={elegir(() => existing && ir(`/contacto/${existing.id_contacto}`))}
        onCrearIgual={elegir(() => crearAlumno(true))}
        onCancel={soltarDuplicado}
      />
      <ActualizarContactoModal
        visible={actualizacion.revision !== null}
        nombre={revision?.nombre}
        cambios={revision?.cambios ?? []}
        isSaving={actualizacion.actualizando}
        onConfirm={actualizacion.confirmarActualizacion}
        onCancel={actualizacion.cancelarRevision}
      />
      {enCamara ? (
        <CapturaDocumentosModal
          visible
          documento={numeroDe(enCamara.data)}
          documentoTipo={tipoDe(enCamara.data)}
          onClose={desenlace.cerrarCamara}
        />
      ) : null}
      <FeedbackModal
        feedback={desenlace.feedback}
        onClose={desenlace.cerrar}
        onClosed={desenlace.alCerrarse}
      />
    </>
  );
}
