import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AZUL_AULA, type Consulta, useContenido } from '@/features/aula/base';
import { isApiError } from '@/shared/api/ApiError';
import { Button } from '@/shared/ui/basics/Button';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';

interface ContenidoProps<Datos> {
  consulta: Consulta & { data: Datos | undefined };
  /** What to say when the platform answers that there is no such thing for this student. */
  ausente: { icon: NombreIcono; title: string };
  /** The answers that say so. */
  estadosAusente?: number[];
  /** Known without asking: what the route names cannot exist. */
  imposible?: boolean;
  /** False: a failed reading hides what was there. */
  conserva?: boolean;
  onVolver: () => void;
  /** null: the answer lacks what was asked for. */
  children: (datos: Datos) => ReactNode;
}

/** What a student's screen shows while its content is loaded, once it is there, and when it is not. */
export function Contenido<Datos>({
  consulta,
  ausente,
  estadosAusente = [404],
  imposible = false,
  conserva = true,
  onVolver,
  children,
}: ContenidoProps<Datos>) {
  const { cargando, reintentando, reintentar } = useContenido(consulta);
  const { data, error } = consulta;
  if (cargando) return <Cargando color={AZUL_AULA} />;

  const negado = isApiError(error) && estadosAusente.includes(error.status ?? 0);
  const visible = data !== undefined && !negado && !imposible && (conserva || !error);
  const contenido = visible ? children(data) : null;
  if (contenido)
    return (
      <View style={styles.whole}>
        {error && <SinActualizar onRetry={reintentar} loading={reintentando} />}
        {contenido}
      </View>
    );
  if (negado || imposible || visible)
    return (
      <Mensaje {...ausente}>
        <Button variant="outline" onPress={onVolver}>
          Volver
        </Button>
      </Mensaje>
    );
  return <ErrorCarga icon="wifi-off" onRetry={reintentar} loading={reintentando} />;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
