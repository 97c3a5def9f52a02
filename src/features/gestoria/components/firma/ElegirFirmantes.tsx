/*
 * Lets the user tick which parties will sign by a WhatsApp link and shows the number on file for
 * each. The selection belongs to ContratoStep: a tick calls onAlternar, and the new list comes
 * back through elegidos. A party without a phone can still be ticked, as the row only says that
 * the number will be asked for later.
 */
import { capitalizeFirst, juntar, unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { Paso } from '@/shared/ui/screen/Paso';
import { Accent } from '@/shared/ui/theme/Accent';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, tone } from '@/shared/ui/theme/tokens';

import { type Rol, ROLES } from '../../rules/pasos';
import type { ParteTramite } from '../../types';
import { LineaWhatsApp } from './LineaWhatsApp';

interface ElegirFirmantesProps {
  /**
   * Needs an entry for each role in ROLES, since name and phone are read from it without a check.
   */
  partes: Record<Rol, ParteTramite>;
  /**
   * An empty list disables the accept button, so onAceptar always finds at least one role. The
   * order of the rows follows ROLES, not this list.
   */
  elegidos: Rol[];
  onAlternar: (rol: Rol) => void;
  onAceptar: () => void;
  onVolver: () => void;
}

/**
 * The trim removes spaces at either end, such as those typed into the names themselves.
 */
const nombreParte = ({ nombre, apellidos }: ParteTramite) => juntar(' ', nombre, apellidos).trim();

/** Who is to sign by a link. Nothing is sent from here. */
export const ElegirFirmantes = ({
  partes,
  elegidos,
  onAlternar,
  onAceptar,
  onVolver,
}: ElegirFirmantesProps) => (
  <Accent value={tone.success}>
    <Paso
      icon="message-circle"
      title="Firma por WhatsApp"
      text="Se envía por WhatsApp el enlace para firmar el contrato de compraventa (KOVRI Legal). Al guardar podrás revisar los datos y el borrador antes de enviarlo."
      action={
        <Button
          size="lg"
          icon="send"
          accent={elegidos.length > 0 ? undefined : slate[500]}
          disabled={elegidos.length === 0}
          onPress={onAceptar}
        >
          Revisar al guardar
        </Button>
      }
      exit={{ text: 'Volver', onPress: onVolver }}
    >
      {ROLES.map((rol) => (
        <FilaCasilla
          key={rol}
          label={unir(capitalizeFirst(rol), nombreParte(partes[rol]))}
          color={KovriColors.blue}
          checked={elegidos.includes(rol)}
          onToggle={() => onAlternar(rol)}
        >
          <LineaWhatsApp
            telefono={partes[rol].telefono}
            sinTelefono="Sin teléfono: lo pedirá el paso de teléfonos"
          />
        </FilaCasilla>
      ))}
    </Paso>
  </Accent>
);
