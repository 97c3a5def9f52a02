/*
 * Draws one signer's row for one document: a checkbox with name and ID, then address, phone and
 * the result of sending. Selection and results live in envios under a key made of document and
 * role, so the same person can be ticked for one document and not for another. Ticking calls
 * envios.alternar with that key.
 */
import { capitalizeFirst, unir } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import type { EnviosFirma } from '../../hooks/firma/useEnviosFirma';
import { claveEnvio, type DocRevision } from '../../rules/firma/envios';
import { domicilioParte, nombreParte } from '../../rules/firma/textos';
import type { ParteDetalle } from '../../services/tramites';
import type { Rol } from '../../types';
import { LineaWhatsApp } from './LineaWhatsApp';

interface FilaFirmanteProps {
  documento: DocRevision;
  rol: Rol;
  /**
   * Undefined when the file has no such party. The row still shows, with a fallback text for name,
   * address and phone.
   */
  parte: Partial<ParteDetalle> | undefined;
  envios: EnviosFirma;
}

/** One signer of one document: who they are, where the link goes and what became of it. */
export function FilaFirmante({ documento, rol, parte, envios }: FilaFirmanteProps) {
  // The same key must serve for resultados, seleccion and alternar, or a tick would land on
  // another row than the one that shows it.
  const clave = claveEnvio(documento.doc, rol);
  // Undefined until there is an outcome for this row, and then no result line is drawn.
  const resultado = envios.resultados[clave];
  const enviado = resultado?.estado === 'enviado';
  // All rows lock while envios.enviando holds, so the selection cannot change in the middle of a
  // sending. An outcome other than "enviado" shows its own texto, or a general message when it has
  // none, and is announced politely to screen readers.
  return (
    <FilaCasilla
      accessibilityLabel={`Enviar ${documento.titulo.toLowerCase()} al ${rol}`}
      label={unir(capitalizeFirst(rol), nombreParte(parte) ?? 'sin datos')}
      help={parte?.nif ?? undefined}
      color={KovriColors.blue}
      checked={envios.seleccion.includes(clave)}
      done={enviado}
      disabled={envios.enviando}
      onToggle={() => envios.alternar(clave)}
    >
      <Text variant="caption" tone="muted">
        {domicilioParte(parte) ?? 'Sin domicilio'}
      </Text>
      <LineaWhatsApp telefono={parte?.telefono} sinTelefono="Sin teléfono: no se le puede enviar" />
      {resultado ? (
        <Text
          variant="caption"
          strong
          tone={enviado ? 'success' : 'warning'}
          accessibilityLiveRegion="polite"
        >
          {enviado ? 'Enviado' : (resultado.texto ?? 'No se ha podido enviar')}
        </Text>
      ) : null}
    </FilaCasilla>
  );
}
