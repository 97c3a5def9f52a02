import type { Clase, EventoAgenda, SesionCurso } from '../../services/agenda';

/** What touching something of the agenda asks of its screen, from the day's list and from the week's grid alike. */
export interface AccionesAgenda {
  onAbrirClase: (claseId: number) => void;
  onFirmarClase: (clase: Clase) => void;
  /** The student did not come, and the arrival km are still due. */
  onKmClase: (clase: Clase) => void;
  onFirmarSesion: (sesion: SesionCurso) => void;
  onMenuClase: (clase: Clase) => void;
  onCancelarClase: (clase: Clase) => void;
  onRecordar: (clase: Clase) => void;
  /** A freed slot was tapped. */
  onReasignar: (clase: Clase) => void;
  onAbrirEvento: (evento: EventoAgenda) => void;
}

/** Which classes the screen marks, by their ids. */
export interface MarcasAgenda {
  /** It is open in the detail pane. */
  seleccionada: number | null;
  /** A copy that has just been made. */
  resaltada: number | null;
  /** Their reminders were sent from this screen. */
  recordadas: ReadonlySet<number>;
}
