import { juntar } from '@/shared/format/texto';

interface Cuenta {
  nombre: string;
  iban_mascarado?: string | null;
  cuenta_codigo?: string | null;
}

/** What tells a bank account from another of the same name. */
export const numeroDeCuenta = (cuenta: Cuenta) => cuenta.iban_mascarado || cuenta.cuenta_codigo || null;

export const etiquetaCuenta = (cuenta: Cuenta) => juntar(' · ', cuenta.nombre, numeroDeCuenta(cuenta));
