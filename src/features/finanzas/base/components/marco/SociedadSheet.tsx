import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { usePerfilesApp } from '@/features/acceso';
import { FilaContexto, FilasDePerfil } from '@/features/cuenta';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { IDENTITY_SELECTION } from '@/shared/navigation/routes';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { detalleSociedad } from '../../rules/detalleSociedad';
import type { Sociedad } from '../../services/sociedades';
import { HojaInferior } from '../HojaInferior';

interface SociedadSheetProps {
  visible: boolean;
  sociedades: Sociedad[];
  activa: Sociedad | null;
  onElegir: (codigo: string) => void;
  onClose: () => void;
}

/** Changes to another company of the profile, or to another profile. */
export function SociedadSheet({ visible, sociedades, activa, onElegir, onClose }: SociedadSheetProps) {
  const router = useRouter();
  const perfiles = usePerfilesApp(visible);
  return (
    <HojaInferior
      low
      visible={visible}
      label="Sociedad y perfil"
      paddingBase={0}
      pistaCerrar="Cierra la hoja sin cambiar nada"
      onClose={onClose}
    >
      <View>
        <TituloSeccion capitals style={styles.titulo}>
          Sociedad
        </TituloSeccion>
        {sociedades.map((sociedad) => (
          <FilaContexto
            key={sociedad.codigo}
            titulo={sociedad.nombre}
            sub={detalleSociedad(sociedad)}
            hint="Trabajar en esta sociedad"
            enUso={sociedad.codigo === activa?.codigo}
            onPress={() => {
              onElegir(sociedad.codigo);
              onClose();
            }}
          />
        ))}
      </View>
      <View>
        <TituloSeccion capitals style={styles.titulo}>
          Perfil
        </TituloSeccion>
        {perfiles.length > 1 ? <FilasDePerfil perfiles={perfiles} onElegido={onClose} /> : null}
        <FilaPaso
          inCard
          icon="users"
          title="Cambiar de perfil"
          onPress={() => {
            onClose();
            replaceSeguro(router, IDENTITY_SELECTION);
          }}
        />
      </View>
    </HojaInferior>
  );
}

const styles = StyleSheet.create({ titulo: { paddingHorizontal: space.m, paddingVertical: space.s } });
