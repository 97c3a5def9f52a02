import { filterIdentities } from '@/shared/edition/identities';
import { BRAND, FLAVOR } from '@/shared/edition/running';

import { useMisIdentidades } from '../queries';

/** The person's profiles that the running edition offers. While not `enabled` it asks nothing, and gives those at hand. */
export const usePerfilesApp = (enabled = true) =>
  filterIdentities(useMisIdentidades(enabled).data, FLAVOR, BRAND);
