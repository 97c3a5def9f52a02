/*
 * Reads the active company's bank accounts through a query cached per company and held fresh for
 * five minutes, with fallbacks for data that has not arrived.
 */
import { useQuery } from '@tanstack/react-query';

import { claveFinance } from '../jobs/cache/grupos';
import { type CuentaBancaria, getCuentasBancarias } from '../services/cuentasBancarias';
import { useEmpresaActiva } from '../store';

const BANCOS_QUERY_KEY = (empresa: string | null) => claveFinance('bancos', empresa);

/**
 * One shared array, so `cuentas` keeps the same identity across renders while there is no data.
 */
const NINGUNA: CuentaBancaria[] = [];

export function useCuentasBancarias({ enabled = true } = {}) {
  const empresa = useEmpresaActiva();
  const consulta = useQuery({
    queryKey: BANCOS_QUERY_KEY(empresa),
    queryFn: getCuentasBancarias,
    enabled: enabled && empresa !== null,
    staleTime: 300_000,
  });
  return {
    ...consulta,
    cuentas: consulta.data?.items ?? NINGUNA,
    cuentaAdministrador: consulta.data?.cuenta_administrador ?? null,
  };
}
