/**
 * `api` for the accounting area: paths stand under its prefix, and every call names the company in use as `empresa`,
 * unless the caller names another.
 */
import { api, type ApiOptions } from '@/shared/api';
import { withSchema } from '@/shared/api/readAnswer';

import { SinSociedadError } from './rules/errores';
import { sociedadActiva } from './store';

const FINANZAS_BASE = '/mobile/finanzas';

type Query = ApiOptions['params'];
type Options = Omit<ApiOptions, 'params'>;

export const rutaFinanzas = (path: string) => `${FINANZAS_BASE}${path.startsWith('/') ? '' : '/'}${path}`;

export function exigirSociedad(): string {
  const empresa = sociedadActiva();
  if (!empresa) throw new SinSociedadError();
  return empresa;
}

export const conEmpresaEnQuery = (query: Query, empresa: string) => ({
  empresa,
  ...query,
  ...(query?.empresa ? null : { empresa }),
});

function conEmpresaEnBody(body: object | undefined, empresa: string) {
  if (!(body instanceof FormData)) return conEmpresaEnQuery(body as Query, empresa);
  if (body.getAll('empresa').length === 0) body.append('empresa', empresa);
  return body;
}

const conQuery = (query: Query, options?: Options) => ({
  ...options,
  params: conEmpresaEnQuery(query, exigirSociedad()),
});

/** Without a schema it gives the whole answer, as all four do. */
export const financeGet = withSchema((path, query?: Query, options?: Options) =>
  api.get(rutaFinanzas(path), conQuery(query, options)),
);

export const financeDelete = withSchema((path, query?: Query, options?: Options) =>
  api.delete(rutaFinanzas(path), undefined, conQuery(query, options)),
);

/** For files, the body is a `formulario`. */
export const financePost = withSchema((path, body?: object, options?: ApiOptions) =>
  api.post(rutaFinanzas(path), conEmpresaEnBody(body, exigirSociedad()), options),
);

export const financePatch = withSchema((path, body?: object, options?: ApiOptions) =>
  api.patch(rutaFinanzas(path), conEmpresaEnBody(body, exigirSociedad()), options),
);
