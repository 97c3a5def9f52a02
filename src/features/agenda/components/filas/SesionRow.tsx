import { horaEscrita } from '@/shared/format/horas';
import { contar } from '@/shared/format/texto';
import { Insignia } from '@/shared/ui/basics/Insignia';

import { colorSesion } from '../../rules/sesion';
import type { SesionCurso } from '../../services/agenda';
import { BotonFirmar } from './BotonFirmar';
import { DetalleFila, FILA_FIRMADA, FilaAgenda } from './FilaAgenda';
import { TipoCursoIcono } from './TipoCursoIcono';

const FIRMADA = {
  children: 'Firmada',
  icon: 'material:done-all',
  color: '#16a34a',
  background: '#f0fdf4',
} as const;
const POR_FIRMAR = { children: 'Pendiente de firma', color: '#b45309', background: '#fffbeb' };
const PLANIFICADA = { children: 'Planificada', color: '#64748b', background: '#f1f5f9' };

interface SesionRowProps {
  sesion: SesionCurso;
  onFirmar: (sesion: SesionCurso) => void;
  /** Without it, a tap signs a session that can be signed and does nothing to any other. */
  onPress?: (sesion: SesionCurso) => void;
}

export function SesionRow({ sesion, onFirmar, onPress }: SesionRowProps) {
  const { firmada, firmable, nAlumnos, cursoCentro } = sesion;
  const tocar = onPress ?? (firmable ? onFirmar : null);
  return (
    <FilaAgenda
      inicio={horaEscrita(sesion.inicio)}
      fin={horaEscrita(sesion.fin)}
      color={colorSesion(sesion)}
      icono={<TipoCursoIcono sesion={sesion} />}
      titulo={sesion.cursoNombre}
      botones={firmable ? <BotonFirmar onPress={() => onFirmar(sesion)}>FIRMAR</BotonFirmar> : null}
      style={firmada && (!firmable || onPress) ? FILA_FIRMADA : null}
      onPress={tocar ? () => tocar(sesion) : undefined}
    >
      <Insignia {...(firmada ? FIRMADA : firmable ? POR_FIRMAR : PLANIFICADA)} />
      {nAlumnos > 0 ? <DetalleFila>{contar(nAlumnos, 'alumno')}</DetalleFila> : null}
      {cursoCentro ? <DetalleFila>{cursoCentro}</DetalleFila> : null}
    </FilaAgenda>
  );
}
