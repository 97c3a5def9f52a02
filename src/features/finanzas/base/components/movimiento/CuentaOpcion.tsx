import { juntar } from '@/shared/format/texto';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';

import { etiquetaCuenta, numeroDeCuenta } from '../../rules/etiquetaCuenta';
import type { CuentaBancaria } from '../../services/cuentasBancarias';

interface Eleccion {
  elegida: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export const CuentaOpcion = ({ cuenta, ...eleccion }: Eleccion & { cuenta: CuentaBancaria }) => (
  <FilaRadio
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
  <FilaRadio
    titulo={ADMINISTRADOR}
    detalle={juntar(' · ', codigo, nombre)}
    label={juntar(' · ', ADMINISTRADOR, codigo)}
    {...eleccion}
  />
);
