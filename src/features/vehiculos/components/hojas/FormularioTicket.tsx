/*
 * Draws the inputs of a ticket for three places that order and hint them differently. The values
 * stay with the caller, and each keystroke goes back as a change to one field.
 */
import { Campo } from '@/shared/ui/forms/Campo';
import { CampoFechaEscrita } from '@/shared/ui/forms/CampoFechaEscrita';

import type { CamposTicket } from '../../rules/ticket';
import { Pareja } from './Pareja';

interface FormularioTicketProps {
  campos: CamposTicket;
  /**
   * Receives only the field that changed, so the caller must merge it into the rest.
   */
  onChange: (cambios: Partial<CamposTicket>) => void;
  /** "pestana" begins with the amount, the others with the day. A correction has no hints about what is optional. */
  variante: 'pestana' | 'ficha' | 'correccion';
}

/** The six fields of a fuel ticket. */
export function FormularioTicket({ campos, onChange, variante }: FormularioTicketProps) {
  // Props written after this spread win. That is why the day and the hour keep their format as
  // placeholder even in a correction, where pista is dropped.
  const campo = (nombre: keyof CamposTicket, pista?: string) => ({
    value: campos[nombre],
    onChangeText: (texto: string) => onChange({ [nombre]: texto }),
    placeholder: variante === 'correccion' ? undefined : pista,
  });
  const enPestana = variante === 'pestana';
  // Built once and placed either first or last. Only the tab limits the hour to five characters,
  // the length of HH:MM.
  const cuando = (
    <Pareja>
      <CampoFechaEscrita {...campo('fecha')} orden="AAAA-MM-DD" label="Fecha" placeholder="AAAA-MM-DD" />
      <Campo
        label="Hora"
        {...campo('hora')}
        placeholder="HH:MM"
        keyboardType="numbers-and-punctuation"
        maxLength={enPestana ? 5 : undefined}
      />
    </Pareja>
  );
  return (
    <>
      {enPestana ? null : cuando}
      <Pareja>
        <Campo label="Importe (€) *" {...campo('importe', '0,00')} keyboardType="decimal-pad" />
        <Campo label="Litros" {...campo('litros', 'Opcional')} keyboardType="decimal-pad" />
      </Pareja>
      <Campo
        label={variante === 'correccion' ? 'Km' : 'Km en el repostaje'}
        {...campo('km', 'Opcional')}
        keyboardType="number-pad"
      />
      <Campo label="Gasolinera" {...campo('gasolinera', 'Opcional')} />
      {enPestana ? cuando : null}
    </>
  );
}
