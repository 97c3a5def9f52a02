import { Redirect, useLocalSearchParams } from 'expo-router';

import { BancoScreen } from '@/features/finanzas/bancos/screens/BancoScreen';
import { FINANCE_BANCOS } from '@/features/finanzas/base';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Banco() {
  const params = useLocalSearchParams<{ id?: string; estado?: string }>();
  const id = idDeEnlace(params.id);
  if (id === null) return <Redirect href={FINANCE_BANCOS} />;
  return <BancoScreen key={id} id={id} estado={params.estado} />;
}
