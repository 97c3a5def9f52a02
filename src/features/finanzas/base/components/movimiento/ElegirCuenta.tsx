import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Fallo } from '@/shared/ui/states/Fallo';
import { accent, space } from '@/shared/ui/theme/tokens';

import type { CuentaAElegir } from '../../hooks/useCuentaElegida';
import { mensajeDeError } from '../../rules/errores';
import { AdministradorOpcion, CuentaOpcion } from './CuentaOpcion';

interface ElegirCuentaProps {
  eleccion: CuentaAElegir;
  disabled?: boolean;
}

function Cuentas({ eleccion: { bancos, administrador, cuenta, elegir }, disabled }: ElegirCuentaProps) {
  if (!bancos.data)
    return bancos.error && !bancos.isFetching ? (
      <Fallo text={mensajeDeError(bancos.error)} onRetry={bancos.refetch} />
    ) : (
      <ActivityIndicator color={accent} aria-label="Cargando" style={styles.espera} />
    );
  if (bancos.cuentas.length === 0 && !administrador)
    return <Text tone="danger">Esta sociedad no tiene cuentas bancarias dadas de alta.</Text>;
  return (
    <View role="radiogroup" style={styles.cuentas}>
      {bancos.cuentas.map((una) => (
        <CuentaOpcion
          key={una.id}
          cuenta={una}
          elegida={cuenta === una.id}
          disabled={disabled}
          onPress={() => elegir(una.id)}
        />
      ))}
      {administrador ? (
        <AdministradorOpcion
          cuenta={administrador}
          elegida={cuenta === 'administrador'}
          disabled={disabled}
          onPress={() => elegir('administrador')}
        />
      ) : null}
    </View>
  );
}

/** The accounts through which money can go, as `useCuentaElegida` holds them. */
export const ElegirCuenta = (props: ElegirCuentaProps) => (
  <Etiqueta label={props.eleccion.administrador ? 'Cuenta' : 'Cuenta bancaria'}>
    <Cuentas {...props} />
  </Etiqueta>
);

const styles = StyleSheet.create({
  espera: { minHeight: 56 },
  cuentas: { gap: space.s },
});
