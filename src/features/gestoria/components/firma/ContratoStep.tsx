/*
 * Lets the user choose how the contract joins the file and leads through the choice. The state
 * vista switches between the options, the paper scan and the choice of signers, and both branches
 * can return to the options. The result leaves through one of three callbacks: scanned pages, the
 * chosen roles or a skip. No link is sent from here; the roles are only handed on.
 */
import { useState } from 'react';

import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Paso } from '@/shared/ui/screen/Paso';
import { Accent } from '@/shared/ui/theme/Accent';
import { tone } from '@/shared/ui/theme/tokens';

import { useSinEntregar } from '../../hooks/useSinEntregar';
import { alternar } from '../../rules/firma/envios';
import { type Rol, ROLES } from '../../rules/pasos';
import type { PaginaCapturada, ParteTramite } from '../../types';
import { DocScanStep } from '../pasos/DocScanStep';
import { ElegirFirmantes } from './ElegirFirmantes';

interface ContratoStepProps {
  /** The office has marked the contract as signed on paper. */
  soloPapel?: boolean;
  partes: Record<Rol, ParteTramite>;
  onEscaneado: (paginas: PaginaCapturada[]) => void;
  /**
   * Receives the roles as chosen at that moment. ElegirFirmantes disables its button while none is
   * chosen, so the list is not empty.
   */
  onFirmaWhatsapp: (roles: Rol[]) => void;
  /**
   * Skips the contract as a whole. The scan's own onSaltar is a different matter: there it is
   * labelled as going back and is wired to volver.
   */
  onSaltar: () => void;
}

/** How the contract gets into the file: scanned from paper, or signed by links once the procedure is saved. */
export function ContratoStep({
  soloPapel = false,
  partes,
  onEscaneado,
  onFirmaWhatsapp,
  onSaltar,
}: ContratoStepProps) {
  // With soloPapel the row that leads to "whatsapp" is not drawn, so that view cannot be reached;
  // scanning and skipping remain.
  const [vista, setVista] = useState<'opciones' | 'escanear' | 'whatsapp'>('opciones');
  // Everyone is chosen at first. The state is held here and not in ElegirFirmantes, so the choice
  // survives going back to the options and in again. The spread makes a copy, which keeps the
  // shared ROLES list out of the state.
  const [elegidos, setElegidos] = useState<Rol[]>([...ROLES]);
  const volver = () => setVista('opciones');
  // The options screen holds nothing that could be lost, so only the other two views count as
  // unfinished work.
  useSinEntregar(vista !== 'opciones');
  // SegundoToque is keyed by vista, so each change of view mounts a fresh one over the new screen.
  return (
    <>
      {vista === 'opciones' ? (
        <Paso
          title="Contrato de compraventa"
          text={
            soloPapel
              ? 'La oficina ha marcado este contrato como firmado en papel: escanéalo una vez firmado'
              : 'Elige cómo incorporar el contrato al expediente'
          }
          exit={{ text: 'Saltar — quedará pendiente', onPress: onSaltar }}
        >
          <FilaPaso
            icon="camera"
            title="Escanear contrato en papel"
            detail="Ya está firmado: captura las páginas"
            onPress={() => setVista('escanear')}
          />
          {soloPapel ? null : (
            <Accent value={tone.success}>
              <FilaPaso
                icon="message-circle"
                title="Enviar firma por WhatsApp"
                detail="Enlace de firma KOVRI Legal para la parte que elijas"
                onPress={() => setVista('whatsapp')}
              />
            </Accent>
          )}
        </Paso>
      ) : vista === 'escanear' ? (
        <DocScanStep
          tipo="contrato"
          titulo="Contrato en papel"
          descripcion="Escanea todas las páginas del contrato firmado."
          maxPaginas={10}
          saltarLabel="Volver"
          onCapturado={(_tipo, paginas) => onEscaneado(paginas)}
          onSaltar={volver}
        />
      ) : (
        <ElegirFirmantes
          partes={partes}
          elegidos={elegidos}
          onAlternar={(rol) => setElegidos((antes) => alternar(antes, rol))}
          onAceptar={() => onFirmaWhatsapp(elegidos)}
          onVolver={volver}
        />
      )}
      <SegundoToque key={vista} />
    </>
  );
}
