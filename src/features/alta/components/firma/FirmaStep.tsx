/*
 * Takes an open enrolment through its signatures. `useDocumentosFirma` decides what is seen: the
 * parent's form for a minor, a loading screen, or the documents. From the documents, a signer's
 * button fills `turno`, which opens the signing page, and the WhatsApp button opens the window
 * that `useFirmaWhatsapp` feeds.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useDocumentosFirma } from '../../hooks/useDocumentosFirma';
import { useFirmaWhatsapp } from '../../hooks/useFirmaWhatsapp';
import { Fallo } from '@/shared/ui/states/Fallo';
import { Paso } from '@/shared/ui/screen/Paso';
import { DocumentoCard } from './DocumentoCard';
import { FormularioPadre } from './FormularioPadre';
import { PaginaFirma, type TurnoFirma } from './PaginaFirma';
import { VentanaWhatsapp } from './VentanaWhatsapp';

interface FirmaStepProps {
  matriculaId: number;
  /**
   * Told true when signatures are left for later, as leaving the parent's form always does.
   */
  onTerminar: (firmasPendientes: boolean) => void;
  onCorregir: () => void;
}

/** The documents of an open enrolment, signed here or by a link. Key it by the enrolment. */
export function FirmaStep({ matriculaId, onTerminar, onCorregir }: FirmaStepProps) {
  const {
    documentos,
    numeroLibro,
    menor,
    preparando,
    error,
    sinFirmar,
    pendientes,
    prepararFirmas,
    reintentar,
  } = useDocumentosFirma(matriculaId);
  const whatsapp = useFirmaWhatsapp(matriculaId);
  // Null keeps the signing page closed.
  const [turno, setTurno] = useState<TurnoFirma | null>(null);

  // Tested before the loading screen, so that while `menor` holds the form stays mounted during
  // the preparation. The other way round, the loading screen would replace it and the typed name
  // would be lost.
  if (menor)
    return (
      <FormularioPadre
        preparando={preparando}
        error={error}
        onContinuar={(padre) => prepararFirmas({ padre })}
        onMasTarde={() => onTerminar(true)}
      />
    );
  // Only a preparation without documents takes the whole screen; a later one leaves the list in
  // place.
  if (preparando && !documentos)
    return (
      <Pantalla>
        <Cargando text="Preparando documentos…" />
      </Pantalla>
    );
  // The row for the DGT request shows while no document has that type, so its box is never drawn
  // as checked. Before there are documents `every` is not called and the row is absent. The
  // WhatsApp button spins only until there is a preview; from then on the window shows the loading
  // itself.
  return (
    <>
      <Paso
        title="Matrícula abierta"
        text={
          numeroLibro ? `Nº de libro ${numeroLibro}` : 'El número del libro se asigna al generar el contrato.'
        }
        action={
          <Button size="lg" onPress={() => onTerminar(pendientes)}>
            {pendientes ? 'Terminar (quedan firmas)' : 'Terminar'}
          </Button>
        }
        exit={{ text: '¿Hay que corregir un dato? Abrir la ficha', onPress: onCorregir }}
      >
        <Fallo text={error} onRetry={reintentar} />
        {documentos?.map((documento, i) => (
          <DocumentoCard key={i} documento={documento} onFirmar={setTurno} />
        ))}
        {documentos?.every(({ tipo }) => tipo !== 'solicitud_dgt') ? (
          <FilaCasilla
            label="Incluir la Solicitud de Pruebas de Aptitud (DGT)"
            help="Por defecto solo si la tasa de examen ya está cubierta"
            checked={false}
            loading={preparando}
            onToggle={() => prepararFirmas({ incluirSolicitud: true })}
          />
        ) : null}
        {sinFirmar ? (
          <Button
            size="lg"
            variant="outline"
            icon="send"
            fullWidth
            loading={whatsapp.cargando && !whatsapp.previa}
            onPress={() => whatsapp.abrirWa()}
          >
            Enviar por WhatsApp
          </Button>
        ) : null}
        {pendientes ? null : <LineaAviso tone="success">Todo firmado.</LineaAviso>}
      </Paso>
      <SegundoToque />
      <VentanaWhatsapp {...whatsapp} />
      <PaginaFirma
        turno={turno}
        onCerrar={() => {
          setTurno(null);
          // The page does not say whether anything was signed, so the documents are prepared again
          // on each close.
          prepararFirmas();
        }}
      />
    </>
  );
}
