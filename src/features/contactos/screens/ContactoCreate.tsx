/*
 * Takes a new contact from the choice of a service to a saved record, with a chip or a photo as
 * another way to fill in the form. The draft lives in this component: typed changes and readings
 * both merge into it, and saving builds the body from the draft and the choice. One value,
 * `vista`, decides which step is drawn. A successful save marks the work as done and then goes
 * back.
 */
import { Stack } from 'expo-router';
import { useRef, useState } from 'react';
import { shallow } from 'zustand/shallow';

import { DniScanner } from '@/features/asistencia';
import { NfcReader } from '@/features/identity-scan';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';
import { useIr } from '@/shared/navigation/useIr';
import { useVolver } from '@/shared/navigation/useVolver';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';

import { AltaServicioCentroStep } from '../components/nuevo/AltaServicioCentroStep';
import { ContactoForm } from '../components/nuevo/ContactoForm';
import { useGuardarContacto } from '../hooks/useGuardarContacto';
import { useLectores } from '../hooks/useLectores';
import { borradorDesde, conLectura, cuerpoDe, destinoDe, type Eleccion } from '../rules/formulario';
import { PERSONA_SIN_GUARDAR } from '../rules/personaSinGuardar';
import { prefillDesdeBusqueda } from '../rules/prefillDesdeBusqueda';

/** A new contact of any service. `q` is the search that did not find them. */
export function ContactoCreate({ q }: { q?: string }) {
  const ir = useIr();
  const volver = useVolver();
  // Null until the first step is done. The form needs it for its service and for the body that is
  // sent.
  const [eleccion, setEleccion] = useState<Eleccion | null>(null);
  // Held here, not in the form: that is gone while a reader is open.
  const [inicial] = useState(() => borradorDesde(prefillDesdeBusqueda(q)));
  // Starts as the same object as `inicial`, which stays untouched as the measure of whether
  // anything was changed. What the search prefilled is therefore no change by itself.
  const [borrador, setBorrador] = useState(inicial);
  // A ref and not state: `volver()` runs right after it is set, before a new render, and the
  // warning on leaving must already see it.
  const guardado = useRef(false);
  const destino = destinoDe(borrador);
  const { guardar, guardando, duplicado, olvidarDuplicado } = useGuardarContacto(destino, () => {
    guardado.current = true;
    volver();
  });
  // A warning about a duplicate belongs to the values before the reading, so it goes first. The
  // updater form merges the reading into the latest draft, also when it arrives after other
  // changes.
  const lectores = useLectores((lectura) => {
    olvidarDuplicado();
    setBorrador((antes) => conLectura(antes, lectura));
  });
  // With a reader open the warning on leaving is held back. The `comprobando` step is not part of
  // this, so a changed draft still counts there.
  const enLector = lectores.paso === 'chip' || lectores.paso === 'foto';
  // `shallow` compares field by field, so a draft whose fields are all back at their first values
  // asks nothing.
  useAvisoAlSalir(
    () => !guardado.current && !enLector && !shallow(borrador.valores, inicial.valores),
    PERSONA_SIN_GUARDAR,
  );
  // A step of the readers wins over the form: `foto` with a service chosen shows the camera, and
  // once the step is null the form returns with its draft.
  const vista = lectores.paso ?? (eleccion ? 'formulario' : 'eleccion');

  return (
    <>
      <Stack.Screen options={{ title: 'Nuevo contacto', headerShown: vista !== 'foto' }} />
      {vista === 'eleccion' && <AltaServicioCentroStep onDone={setEleccion} onCancel={volver} />}
      {vista === 'chip' && (
        <NfcReader
          onScanComplete={(leido) => void lectores.prefillDesdeChip(leido)}
          onCancel={lectores.cerrar}
        />
      )}
      {vista === 'foto' && (
        <DniScanner studentName="" onScanComplete={lectores.prefillDesdeFoto} onCancel={lectores.cerrar} />
      )}
      {vista === 'comprobando' && (
        <Pantalla>
          <Cargando text="Comprobando si ya existe…" />
        </Pantalla>
      )}
      {vista === 'formulario' && eleccion ? (
        <ContactoForm
          values={borrador.valores}
          servicio={eleccion.servicio}
          isSubmitting={guardando}
          duplicado={destino ? null : duplicado}
          onChange={(cambio) =>
            setBorrador((antes) => ({ ...antes, valores: { ...antes.valores, ...cambio } }))
          }
          onSubmit={(force) => guardar({ ...cuerpoDe(borrador, eleccion), ...(force && { force }) })}
          onScanDni={() => lectores.abrir('foto')}
          onNfcScan={() => lectores.abrir('chip')}
          onViewExisting={(id) => ir({ pathname: '/(app)/contacto/[id]', params: { id } })}
        />
      ) : null}
      <SegundoToque key={vista} />
    </>
  );
}
