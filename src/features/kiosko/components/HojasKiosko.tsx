/*
 * Decides which sheet of the kiosk is open and where a choice in it leads. The parent owns hoja,
 * and the sheets derive their visibility from it, so moving on means calling onHoja with the next
 * value. A name from the list leads to the consent question or straight to the signature. A
 * refusal leads to the signature too, while an acceptance closes the sheet and is reported to the
 * parent.
 */
import {
  type AlumnoDelDia,
  AlumnosListaModal,
  FirmaModal,
  type JornadaKiosko,
  postConsentimiento,
} from '@/features/fichaje';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';

import { ConsentimientoModal, type Decision } from './ConsentimientoModal';

/**
 * A single value, so two sheets cannot be open at once; the student travels with the sheet that
 * needs one.
 */
export type HojaKiosko =
  | { tipo: 'lista' }
  | { tipo: 'firma'; alumno: AlumnoDelDia }
  /** It holds its text: the version that is sent must be the one that was read, whatever a reload brings. */
  | {
      tipo: 'consentimiento';
      alumno: AlumnoDelDia;
      texto: NonNullable<JornadaKiosko['textoConsentimiento']>;
    };

interface HojasKioskoProps {
  jornada: JornadaKiosko;
  hoja: HojaKiosko | null;
  onHoja: (hoja: HojaKiosko | null) => void;
  onFirma: (alumno: AlumnoDelDia, firma: string) => void;
  /** The platform has taken a consent. `presente`: its sheet was still open. */
  onConsentimiento: (presente: boolean) => void;
}

/** The way of whoever is not recognised: their name, their consent if it is pending, their signature. */
export function HojasKiosko({ jornada, hoja, onHoja, onFirma, onConsentimiento }: HojasKioskoProps) {
  const texto = jornada.textoConsentimiento;
  const firmante = hoja?.tipo === 'firma' ? hoja.alumno : null;
  const pregunta = hoja?.tipo === 'consentimiento' ? hoja : null;
  // pregunta turns null as soon as the sheet is told to close, so the name and text are taken from
  // here.
  const ultimaPregunta = useLastPresent(pregunta);
  const siguePreguntando = useSigueAbierta(pregunta?.alumno.inscripcionId ?? null);
  const cerrar = () => onHoja(null);

  function elegir(alumno: AlumnoDelDia) {
    // Both are needed to ask: a pending consent without a text to show goes to the signature.
    const preguntar = alumno.consentimiento === 'pendiente' && texto;
    onHoja(preguntar ? { tipo: 'consentimiento', alumno, texto } : { tipo: 'firma', alumno });
  }

  async function decidir(decision: Decision) {
    if (!pregunta) return;
    const { alumno } = pregunta;
    // Both handlers return a boolean, so a failed request becomes false instead of a rejection
    // that the modal would have to handle.
    const enviada = await postConsentimiento({
      personaId: alumno.personaId,
      decision,
      textoVersion: pregunta.texto.version,
    }).then(
      () => true,
      () => false,
    );
    // onHoja is not called here, so the question stays open and can be answered again.
    if (!enviada)
      return void avisarDialogo(
        'Sin conexión',
        'No se pudo registrar el consentimiento. Se necesita red; inténtalo de nuevo.',
      );
    // After the back action, the sheets may be somebody else's by now.
    const presente = siguePreguntando();
    // If the sheet was left meanwhile, hoja is not touched: setting it would close or replace what
    // is open now.
    if (presente) onHoja(decision === 'rechazado' ? { tipo: 'firma', alumno } : null);
    // An acceptance is reported even when its sheet has gone, since the platform has it and the
    // day's data changed.
    if (decision === 'aceptado') onConsentimiento(presente);
  }

  function firmar(firma: string) {
    cerrar();
    // firmante is this render's value, so it still holds the student after cerrar has asked for
    // the sheet to close.
    if (firmante) onFirma(firmante, firma);
  }

  return (
    <>
      <AlumnosListaModal
        visible={hoja?.tipo === 'lista'}
        jornadas={jornada.jornadas}
        mostrarConsentimiento={texto !== null}
        onSelect={elegir}
        onClose={cerrar}
      />
      <CadaApertura visible={pregunta !== null}>
        <ConsentimientoModal
          visible={pregunta !== null}
          nombreAlumno={ultimaPregunta?.alumno.nombre ?? ''}
          textoHtml={ultimaPregunta?.texto.html ?? ''}
          onDecision={decidir}
          onCancel={cerrar}
        />
      </CadaApertura>
      <FirmaModal
        visible={firmante !== null}
        nombreAlumno={firmante?.nombre}
        onFirma={firmar}
        onCancel={cerrar}
      />
    </>
  );
}
