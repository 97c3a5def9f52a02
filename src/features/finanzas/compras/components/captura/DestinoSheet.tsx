/*
 * Lists the companies in a bottom sheet and marks the one whose code matches destino; a null
 * destino marks none. The parent owns both the choice and the visibility.
 */
import { View } from 'react-native';

import { FilaContexto } from '@/features/cuenta';
import { detalleSociedad, HojaInferior, type Sociedad } from '@/features/finanzas/base';

interface DestinoSheetProps {
  visible: boolean;
  sociedades: Sociedad[];
  destino: Sociedad | null;
  onElegir: (codigo: string) => void;
  onClose: () => void;
}

/** Chooses the company of the next invoice. The company in use stays as it is. */
export const DestinoSheet = ({ visible, sociedades, destino, onElegir, onClose }: DestinoSheetProps) => (
  <HojaInferior visible={visible} title="¿A qué sociedad va la factura?" onClose={onClose}>
    <View>
      {sociedades.map((sociedad) => (
        <FilaContexto
          key={sociedad.codigo}
          titulo={sociedad.nombre}
          sub={detalleSociedad(sociedad)}
          hint="Registrar la factura en esta sociedad"
          enUso={sociedad.codigo === destino?.codigo}
          onPress={() => {
            // The choice goes out before the close, so the parent has been given the code by the
            // time onClose runs.
            onElegir(sociedad.codigo);
            onClose();
          }}
        />
      ))}
    </View>
  </HojaInferior>
);
