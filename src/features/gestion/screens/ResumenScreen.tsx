import { BRAND } from '@/shared/edition/running';

import { PortadaPumo } from './PortadaPumo';
import { PortadaTeskBusiness } from './PortadaTeskBusiness';

/** The office's home: each brand has its own. */
export const ResumenScreen = () => (BRAND === 'tesk' ? <PortadaTeskBusiness /> : <PortadaPumo />);
