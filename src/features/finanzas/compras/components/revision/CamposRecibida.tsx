/*
 * Lays out the review form from top to bottom: supplier, document, lines, total, registered
 * payments and note. The form lives in the parent, so each editable section reads from `form` and
 * sends its change up through `onChange`. `recibida` is only read: it gives the suggestions, the
 * payments and whether a total was found in the document.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { useSociedad } from '@/features/finanzas/base';
import { num } from '@/shared/format/importes';
import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Caja } from '@/shared/ui/forms/Caja';
import { space } from '@/shared/ui/theme/tokens';

import { anadirLinea, type FormularioRecibida } from '../../rules/formulario';
import type { Recibida } from '../../services/registros';
import { SeccionLineas } from '../lineas/SeccionLineas';
import { ProveedorSelector } from '../proveedor/ProveedorSelector';
import { DocumentoRecibida } from './DocumentoRecibida';
import { PagosRecibida } from './PagosRecibida';
import { TotalRecibida } from './TotalRecibida';

interface CamposRecibidaProps {
  recibida: Recibida;
  form: FormularioRecibida;
  /**
   * Carries just the fields that change, such as `{ notas }`. The receiver has to merge them into
   * the form, since replacing it would lose the other fields.
   */
  onChange: (campos: Partial<FormularioRecibida>) => void;
  disabled: boolean;
  numeroRef: Ref<TextInput>;
  onFicha: (contactoId: number) => void;
}

/** The sections of the review's form, as direct children of its `Pantalla`. */
export function CamposRecibida({ recibida, numeroRef, onFicha, ...campos }: CamposRecibidaProps) {
  // `campos` keeps the three props that `DocumentoRecibida` and `TotalRecibida` share, so that
  // they can be spread into both. A prop added to this component travels to them too, unless it is
  // taken out in the signature.
  const { form, onChange, disabled } = campos;
  // `propuesta` can be absent. The suggested name then falls back to `contacto`, which is also the
  // only source of the suggested NIF.
  const { propuesta, contacto } = recibida;
  // Withholding is switched on in the lines for an issuing company of type `fisica`, or when a
  // line already has a rate above 0, whatever the company is.
  const { emisora } = useSociedad();
  // Taken from the form and not from `recibida`, so the button to correct the supplier follows the
  // one chosen now, even before saving. Without an id there is no record to open, and no button.
  const contactoId = form.proveedor?.contacto_id;

  return (
    <>
      <TituloSeccion>Proveedor</TituloSeccion>
      <ProveedorSelector
        valor={form.proveedor}
        sugerido={propuesta?.proveedor_sugerido ?? contacto?.nombre}
        nifSugerido={contacto?.nif}
        parecidos={propuesta?.proveedores_parecidos}
        disabled={disabled}
        onChange={(proveedor) => onChange({ proveedor })}
      />
      {contactoId ? (
        <Button
          variant="ghost"
          size="sm"
          icon="edit-2"
          accessibilityHint="Abre la ficha del proveedor para corregir su nombre o NIF"
          style={styles.ficha}
          onPress={() => onFicha(contactoId)}
        >
          Corregir datos del proveedor
        </Button>
      ) : null}
      <TituloSeccion>Documento</TituloSeccion>
      <DocumentoRecibida {...campos} numeroRef={numeroRef} />
      <SeccionLineas
        lineas={form.lineas}
        cuentaSugerida={propuesta?.cuenta_sugerida}
        conRetencion={
          emisora?.tipo_fiscal === 'fisica' || form.lineas.some((una) => num(una.retencion_pct) > 0)
        }
        disabled={disabled}
        onChange={(lineas) => onChange({ lineas })}
        onAnadir={() => onChange({ lineas: anadirLinea(form.lineas, propuesta?.cuenta_sugerida) })}
      />
      <TituloSeccion>Total</TituloSeccion>
      <TotalRecibida {...campos} leido={recibida.total !== null} />
      <PagosRecibida recibida={recibida} />
      <TituloSeccion>Nota</TituloSeccion>
      <Caja
        accessibilityLabel="Nota"
        placeholder={disabled ? '—' : 'Lo que la contable deba saber'}
        multiline
        editable={!disabled}
        value={form.notas}
        onChangeText={(notas) => onChange({ notas })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  ficha: { alignSelf: 'flex-start', marginTop: -space.s, paddingHorizontal: 0 },
});
