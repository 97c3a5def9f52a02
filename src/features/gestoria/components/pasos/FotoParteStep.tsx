/*
 * Sets up `DocScanStep` for one party's identity card: 'comprador' gives the type `dni_comprador`,
 * and the limit is two pages, one for each side.
 */
import type { Rol } from '../../types';
import { DocScanStep, type DocScanStepProps } from './DocScanStep';

interface FotoParteStepProps extends Pick<DocScanStepProps, 'onCapturado' | 'onSaltar'> {
  rol: Rol;
  /**
   * Changes just the description; the scan is the same either way.
   */
  identidadPorChip: boolean;
}

export const FotoParteStep = ({ rol, identidadPorChip, ...props }: FotoParteStepProps) => (
  <DocScanStep
    tipo={`dni_${rol}`}
    titulo={`Foto DNI ${rol}`}
    descripcion={
      identidadPorChip
        ? 'El chip ya aportó los datos; esta foto es la copia que exige el expediente. Escanea anverso y reverso.'
        : 'Escanea anverso y reverso del DNI. La identidad se extraerá de la imagen.'
    }
    maxPaginas={2}
    {...props}
  />
);
