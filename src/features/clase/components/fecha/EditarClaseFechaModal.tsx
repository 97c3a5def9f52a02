/*
 * Edits when a class takes place, how long it lasts and whether it is a practice or an exam. The
 * outer component decides which class is drawn and whether the sheet is visible; the inner one
 * holds a draft of the choice. Each control writes its own part into that draft, and nothing
 * leaves the sheet until the save button turns the draft into a request through reprogramacionDe.
 */
import { useState } from 'react';

import type { Clase } from '@/features/agenda';
import { padded } from '@/shared/format/calendario';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Accent } from '@/shared/ui/theme/Accent';
import { tone } from '@/shared/ui/theme/tokens';

import { useGuardarFecha } from '../../hooks/useGuardarFecha';
import { duracionesCon, type Eleccion, eleccionDe, reprogramacionDe } from '../../rules/reprogramacion';
import { PieHoja } from '../panel/PieHoja';
import { FilaHoras } from './FilaHoras';
import { MesElegible } from './MesElegible';

/**
 * Pairs of value and label, as Pastillas takes them: 15 becomes ['15', ':15']. The values are
 * text, so the chosen one goes back through Number before it enters the draft.
 */
const MINUTOS = [0, 15, 30, 45].map((minuto) => [String(minuto), `:${padded(minuto)}`] as const);
const TIPOS = [
  ['practica', 'Práctica'],
  ['examen', 'Examen'],
] as const;

interface EditarClaseFechaModalProps {
  /** The sheet is open while there is one. */
  clase: Clase | null;
  hoy: Date;
  onClose: () => void;
  /** The class is on this day from now on, or may be: of that save no word came back. */
  onCambiada: (dia: Date) => void;
}

/** Changes the day, the start, the length and the kind of a class. */
export function EditarClaseFechaModal(props: EditarClaseFechaModalProps) {
  const { clase } = props;
  // While clase is null this supplies the class that was shown last, so the sheet keeps its
  // content while visible is already false. Before there has been a class, nothing is drawn.
  const mostrada = useLastPresent(clase);
  return (
    <CadaApertura visible={clase !== null}>
      {mostrada && <HojaFecha {...props} clase={mostrada} visible={clase !== null} />}
    </CadaApertura>
  );
}

/**
 * Apart from the outer component so that its state starts from a class that is certainly there.
 */
function HojaFecha({
  clase,
  hoy,
  visible,
  onClose,
  onCambiada,
}: EditarClaseFechaModalProps & { clase: Clase; visible: boolean }) {
  // The initializer runs once per mount, so alAbrir stays the choice as it stood on opening, even
  // if clase changes meanwhile. The offered lengths and the exam flag passed on saving are taken
  // from it, not from the draft. Nothing here resets the draft: a fresh one needs a fresh mount.
  const [alAbrir] = useState(() => eleccionDe(clase, hoy));
  const [eleccion, setEleccion] = useState(alAbrir);
  // A control names only the field it changes: picking '30' calls cambiar({ minuto: 30 }) and
  // keeps day, hour, length and kind.
  const cambiar = (cambio: Partial<Eleccion>) => setEleccion({ ...eleccion, ...cambio });
  const { handleGuardar, guardando } = useGuardarFecha(clase.id, visible, onClose, onCambiada);

  return (
    <Hoja
      visible={visible}
      tall
      title="Editar clase"
      onClose={onClose}
      footer={
        <PieHoja
          text="Guardar"
          busyText="Guardando…"
          busy={guardando}
          onPress={() => void handleGuardar(reprogramacionDe(eleccion, alAbrir.examen))}
          onClose={onClose}
        />
      }
    >
      <Quieto value={guardando}>
        <MesElegible dia={eleccion.dia} hoy={hoy} onChange={(dia) => cambiar({ dia })} />
        <Etiqueta label="Hora" silent>
          <FilaHoras hora={eleccion.hora} onChange={(hora) => cambiar({ hora })} />
          <Pastillas
            label="Minutos"
            options={MINUTOS}
            value={String(eleccion.minuto)}
            onChange={(minuto) => cambiar({ minuto: Number(minuto) })}
          />
        </Etiqueta>
        <Etiqueta label="Duración" silent>
          <Pastillas
            label="Duración"
            options={duracionesCon(alAbrir.duracion).map((minutos) => [String(minutos), `${minutos} min`])}
            value={String(eleccion.duracion)}
            onChange={(duracion) => cambiar({ duracion: Number(duracion) })}
          />
        </Etiqueta>
        <Etiqueta label="Tipo de clase" silent>
          <Accent value={eleccion.examen ? tone.danger : tone.navy}>
            <Pastillas
              label="Tipo de clase"
              options={TIPOS}
              value={eleccion.examen ? 'examen' : 'practica'}
              onChange={(tipo) => cambiar({ examen: tipo === 'examen' })}
            />
          </Accent>
        </Etiqueta>
      </Quieto>
    </Hoja>
  );
}
