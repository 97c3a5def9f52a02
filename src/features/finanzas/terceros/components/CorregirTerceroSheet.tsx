/*
 * Edits a third party's details in a bottom sheet. Opening takes a snapshot of the record and
 * fills a form from it; saving validates the form, reduces it to a body of changes against that
 * snapshot, and sends it. Success closes the sheet, while a failure leaves it open with what was
 * typed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { HojaInferior, mensajeDeError, RE_NIF } from '@/features/finanzas/base';
import { colors } from '@/shared/edition/colors';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { fontSize, tone } from '@/shared/ui/theme/tokens';

import { useCorregirTercero } from '../queries';
import {
  cuerpoCorreccion,
  formDeTercero,
  textoCorreccion,
  validarCorreccion,
} from '../rules/correccionTercero';
import { normalizarIban } from '../rules/utilIban';
import { copiarIban } from '../jobs/copiarIban';
import type { CampoTercero, Tercero } from '../services/terceros';

const TITULO = 'Corregir datos';
const IBAN = 'Cuenta bancaria (IBAN)';

interface CorregirTerceroSheetProps {
  visible: boolean;
  tercero: Tercero;
  onClose: () => void;
}

/** Stands inside `CadaApertura`: its form is made when it opens. */
export function CorregirTerceroSheet({ visible, tercero: actual, onClose }: CorregirTerceroSheetProps) {
  // Against the record as it was then: what somebody else has corrected meanwhile is not written back.
  const [tercero] = useState(actual);
  // The initialiser runs on the first render only, so a record refreshed while the sheet is open
  // does not overwrite the typing. A new opening therefore needs a new mount.
  const [form, setForm] = useState(() => formDeTercero(tercero));
  const { mutateAsync: corregir, isPending } = useCorregirTercero(tercero.id);

  // Validation goes first, so a wrong field is reported before the check for changes. No body
  // means that nothing differs from the snapshot, and no request is made.
  function guardar() {
    const fallo = validarCorreccion(form, RE_NIF, tercero);
    if (fallo) return showToast(fallo, 'warning', TITULO);
    const cuerpo = cuerpoCorreccion(form, tercero);
    if (!cuerpo) return showToast('No has cambiado nada.', 'info', TITULO);
    // The failure handler is the second argument of `then`, so it answers for the request alone
    // and not for an error thrown by the success handler.
    corregir(cuerpo).then(
      (resultado) => {
        // The heading prefers the name in the answer, then the one sent, then the snapshot's when
        // the name was not touched.
        showToast(textoCorreccion(resultado), 'success', resultado.nombre ?? cuerpo.nombre ?? tercero.nombre);
        onClose();
      },
      (error: unknown) => showToast(mensajeDeError(error), 'error', TITULO),
    );
  }

  // Fields lock during the request, as its body is already made and later typing would not be in
  // it.
  const campo = (nombre: CampoTercero) => ({
    value: form[nombre],
    autoCorrect: false,
    editable: !isPending,
    // Updating from the previous form keeps both changes when two fields report text before a
    // render.
    onChangeText: (texto: string) => setForm((antes) => ({ ...antes, [nombre]: texto })),
  });

  const botones = (
    <FilaBotones>
      <Button size="lg" variant="outline" disabled={isPending} onPress={onClose}>
        Cancelar
      </Button>
      <Button size="lg" icon="check" loading={isPending && 'icon'} onPress={guardar}>
        Guardar
      </Button>
    </FilaBotones>
  );
  // The copy button appears only while the typed IBAN normalises to something, and it copies what
  // is in the form, saved or not.
  return (
    <HojaInferior
      visible={visible}
      title={TITULO}
      paddingBase={12}
      loading={isPending}
      footer={botones}
      onClose={onClose}
    >
      <Campo label="Nombre o razón social" autoCapitalize="characters" {...campo('nombre')} />
      <Campo label="NIF / CIF" autoCapitalize="characters" placeholder="B12345678" {...campo('nif')} />
      <Campo label="Email" autoCapitalize="none" keyboardType="email-address" {...campo('email')} />
      <Campo label="Teléfono" keyboardType="phone-pad" {...campo('telefono')} />
      <Campo label="Dirección" multiline style={styles.direccion} {...campo('direccion')} />
      <Campo
        label={IBAN}
        autoCapitalize="characters"
        placeholder="ES00 0000 0000 0000 0000 0000"
        style={styles.iban}
        right={
          normalizarIban(form.iban) ? (
            <BotonIcono
              icon="copy"
              label={`Copiar ${IBAN}`}
              color={tone.muted}
              onPress={() => void copiarIban(form.iban)}
            />
          ) : null
        }
        {...campo('iban')}
      />
      <FilaCasilla
        label="Actualizar también el nombre en sus facturas"
        help="Las de un periodo contable cerrado se quedan como están."
        color={colors.primary}
        checked={form.actualizarDocumentos}
        disabled={isPending}
        onToggle={() => setForm({ ...form, actualizarDocumentos: !form.actualizarDocumentos })}
      />
    </HojaInferior>
  );
}

const styles = StyleSheet.create({
  direccion: { minHeight: 68 },
  // A Spanish one is seen whole on most phones.
  iban: { paddingRight: 0, fontSize: fontSize.body },
});
