import { juntar } from '@/shared/format/texto';

import { etiquetaCuenta, numeroDeCuenta } from '../../rules/etiquetaCuenta';
import type { CuentaBancaria } from '../../services/cuentasBancarias';
import { FilaEleccion } from '../kit/FilaEleccion';

interface Eleccion {
  elegida: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export const CuentaOpcion = ({ cuenta, ...eleccion }: Eleccion & { cuenta: CuentaBancaria }) => (
  <FilaEleccion
    titulo={cuenta.nombre}
    lineas={1}
    detalle={numeroDeCuenta(cuenta)}
    label={etiquetaCuenta(cuenta)}
    {...eleccion}
  />
);

const ADMINISTRADOR = 'Cuenta del administrador';

export const AdministradorOpcion = ({
  cuenta: { codigo, nombre },
  ...eleccion
}: Eleccion & { cuenta: { codigo: string; nombre: string } }) => (
  <FilaEleccion
    titulo={ADMINISTRADOR}
    detalle={juntar(' · ', codigo, nombre)}
    label={juntar(' · ', ADMINISTRADOR, codigo)}
    {...eleccion}
  />
);
