import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isApiError } from '@/shared/api/ApiError';
import { Button } from '@/shared/ui/Button';
import { Cargando } from '@/shared/ui/Cargando';
import { ErrorCarga } from '@/shared/ui/ErrorCarga';
import type { NombreIcono } from '@/shared/ui/Icono';
import { Mensaje } from '@/shared/ui/Mensaje';
import { SinActualizar } from '@/shared/ui/SinActualizar';

import { AZUL_AULA } from '../colores';
import { type Consulta, useContenido } from '../hooks/useContenido';

interface ContenidoProps<Datos> {
  consulta: Consulta & { data: Datos | undefined };
  /** What to say when the platform answers that there is no such thing for this student. */
  ausente: { icon: NombreIcono; titulo: string };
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
        {error && <SinActualizar onReintentar={reintentar} reintentando={reintentando} />}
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
  return <ErrorCarga icon="wifi-off" onReintentar={reintentar} reintentando={reintentando} />;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
