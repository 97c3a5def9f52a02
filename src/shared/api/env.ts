import { appConfig } from '@/shared/native-safe/app-config';

/** A number as it is, digits as their number, anything else tenant 1. */
function readTenantId(value: unknown): number {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && /^[0-9]+$/.test(value) ? Number(value) : 1;
}

/** The platform's web origin: its pages and pictures lie there, and its API below it. */
export const WEB_URL = String(appConfig.extra.webUrl ?? '').replace(/\/+$/, '');

export const ENV = {
  API_BASE_URL: `${WEB_URL}/api`,
  API_TIMEOUT: 30_000,
  TENANT_ID: readTenantId(appConfig.extra.tenantId),
};
