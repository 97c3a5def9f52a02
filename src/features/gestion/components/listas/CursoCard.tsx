/*
 * Fits a training course into the shared `TarjetaFormacion` card. Course fields fill its title,
 * dot, state and centre, the dates and course type go in its body, and two figures go in its
 * footer.
 */
import { coloresEstadoCurso, type CursoFormacion } from '@/features/asistencia';
import { Text } from '@/shared/ui/basics/Text';

import { fechasCurso } from '../../rules/fechasCurso';
import { LineaIcono } from '../LineaIcono';
import { TarjetaFormacion } from './TarjetaFormacion';

/**
 * Only a null or undefined value becomes a dash; 0 is printed as 0, so a full course reads "0
 * Plazas" and not "— Plazas".
 */
const Cifra = ({ value, label }: { value: number | null; label: string }) => (
  <Text variant="caption" tone="muted">
    <Text strong figures tone="accent">
      {value ?? '—'}
    </Text>{' '}
    {label}
  </Text>
);

/**
 * The colours are derived from the same `estado` that is displayed, so the badge's text and look
 * stay in step.
 */
export const CursoCard = ({ curso, onPress }: { curso: CursoFormacion; onPress: () => void }) => (
  <TarjetaFormacion
    title={curso.nombre_curso}
    dot={curso.tipo_curso_color}
    estado={curso.estado}
    colores={coloresEstadoCurso(curso.estado)}
    centro={curso.centro_nombre}
    onPress={onPress}
    footer={
      <>
        <Cifra value={curso.total_inscritos} label="Inscritos" />
        <Cifra value={curso.plazas_disponibles} label="Plazas" />
      </>
    }
  >
    <LineaIcono icon="calendar" text={fechasCurso(curso.fecha_inicio, curso.fecha_fin)} />
    <LineaIcono icon="tag" text={curso.tipo_curso_nombre} />
  </TarjetaFormacion>
);
