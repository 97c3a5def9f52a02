/*
 * Settles who the person is, by chip, photo, QR or typing, and hands the result to onDone. The
 * state is paso, held by useFormularioPersona, and its fase picks what is on screen: the menu, the
 * chip reader, the QR scanner or, for any other phase, the form. The readers pass their result to
 * leido, and edits in the form go back through dispatch. The form can end in two ways: by saving,
 * through useGuardarPersona, or by taking a sheet already found, which calls onDone directly.
 */
import { AlumnoDataForm, MidniQrScanner, NfcReader } from '@/features/identity-scan';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Campo } from '@/shared/ui/forms/Campo';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useFormularioPersona } from '../../hooks/useFormularioPersona';
import { useGuardarPersona } from '../../hooks/useGuardarPersona';
import { datosFichaDesdeDocumento, numeroDe } from '../../rules/documento';
import { soloTelefono, vistaDe } from '../../rules/pasoPersona';
import type { FichaEnAlcance } from '../../services/personas';
import type { PersonaElegida } from '../../types';
import { Paso } from '@/shared/ui/screen/Paso';
import { Comprobando } from './Comprobando';
import { FichasHalladas } from './FichasHalladas';

interface PersonaStepProps {
  /** A search text that found nobody: what it says of the person is filled in. */
  q?: string;
  onDone: (persona: PersonaElegida) => void;
  onCancel: () => void;
}

/** "¿Quién es?": reads a document or takes it typed, and ends with a person that the platform holds. It fills its screen. */
export function PersonaStep({ q, onDone, onCancel }: PersonaStepProps) {
  const { paso, dispatch, paginas, leido, teclear, porFoto, cancelar } = useFormularioPersona(q);
  // onDone is given to the hook, since nothing here calls it after a save.
  const { guardar, guardando, error, olvidarError } = useGuardarPersona(paso, paginas, onDone);
  const { fase, data } = paso;
  // Derived from paso at each render and not kept as a second state, so the fields and the sheets
  // found cannot drift away from it.
  const { fichas, telefono, email, docMode } = vistaDe(paso);
  // Returns a handler and does not dispatch by itself, because ir('nfc') is evaluated while
  // rendering. The readers use ir('metodo') to go back to the menu when cancelled.
  const ir = (destino: 'metodo' | 'nfc' | 'qr') => () => dispatch({ tipo: 'fase', fase: destino });

  // The id and the name come from the sheet, but the number and the data come from the form, so
  // what was just read or typed goes along with the existing person. An empty number becomes null.
  // All the sheets found are handed on, not only the tapped one.
  const usar = (ficha: FichaEnAlcance) =>
    onDone({
      personaId: ficha.persona_id,
      nombre: ficha.nombre_completo,
      documento: numeroDe(data) || null,
      datos: datosFichaDesdeDocumento(data),
      fichas,
    });

  // Goes into AlumnoDataForm as its extra part. The phone passes through soloTelefono before it is
  // stored, while the email is stored as typed. The error notice has error.vez as its key, so a
  // new value mounts it afresh even when the text is the same as before.
  const extra = (
    <>
      <Comprobando visible={paso.comprobando} />
      {fichas.length > 0 ? (
        <ALaVista>
          <FichasHalladas fichas={fichas} disabled={guardando} onUsar={usar} />
        </ALaVista>
      ) : null}
      <Campo
        label="Móvil"
        placeholder="600000000"
        keyboardType="phone-pad"
        value={telefono}
        onChangeText={(valor) =>
          dispatch({ tipo: 'escribir', campo: 'telefono', valor: soloTelefono(valor) })
        }
      />
      <Campo
        label="Email"
        placeholder="opcional"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={email}
        onChangeText={(valor) => dispatch({ tipo: 'escribir', campo: 'email', valor })}
      />
      {error.texto ? (
        <ALaVista key={error.vez}>
          <LineaAviso tone="danger">{error.texto}</LineaAviso>
        </ALaVista>
      ) : null}
    </>
  );

  return (
    <>
      {fase === 'metodo' ? (
        <Paso
          title="¿Quién es?"
          text="Lee su documento o teclea los datos."
          exit={{ text: 'Cancelar', onPress: onCancel }}
        >
          <FilaPaso
            icon="wifi"
            title="Leer el DNI (NFC)"
            detail="Acerca el DNI al móvil"
            onPress={ir('nfc')}
          />
          <FilaPaso
            icon="camera"
            title="Foto del documento"
            detail="DNI, NIE o pasaporte"
            onPress={() => void porFoto()}
          />
          <FilaPaso
            icon="maximize"
            title="App MiDNI (QR)"
            detail="Escanea el QR de su móvil"
            onPress={ir('qr')}
          />
          <FilaPaso icon="edit-3" title="Teclear los datos" detail="Sin documento a mano" onPress={teclear} />
        </Paso>
      ) : fase === 'nfc' ? (
        <NfcReader onScanComplete={(resultado) => leido('nfc', resultado)} onCancel={ir('metodo')} />
      ) : fase === 'qr' ? (
        <MidniQrScanner onScanComplete={(resultado) => leido('qr', resultado)} onCancel={ir('metodo')} />
      ) : (
        <AlumnoDataForm
          data={data}
          docMode={docMode}
          isSaving={guardando}
          ctaLabel="Continuar"
          extra={extra}
          onChangeData={(nuevo) => dispatch({ tipo: 'cambiarDatos', data: nuevo })}
          onSave={guardar}
          onCancel={() => {
            // The error belongs to useGuardarPersona and the form to useFormularioPersona, so
            // leaving has to tell both.
            olvidarError();
            cancelar();
          }}
        />
      )}
      <SegundoToque key={fase} />
    </>
  );
}
