import { View } from 'react-native';

import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { space } from '@/shared/ui/theme/tokens';

const Hueco = () => <View style={{ width: 40 + 2 * space.m }} />;

/** The account for the headers of all areas. Its sheet and what that shows come when the first header is drawn. */
export const UserAvatarChip = lazyComponent(() => import('./ChipCuenta'), 'ChipCuenta', Hueco);
