/*
 * Shows the WhatsApp message before it is sent, with its recipient. It takes the whole result of
 * `useFirmaWhatsapp` and keeps no choice of its own: a chip asks for the preview again with
 * another phone, and the main button confirms the sending. What the hook answers comes back as
 * `previa`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { fechaHoraCortaMadrid } from '@/shared/format/zonas';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Chip } from '@/shared/ui/forms/Chip';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { radius, signal, space, tone } from '@/shared/ui/theme/tokens';

import type { useFirmaWhatsapp } from '../../hooks/useFirmaWhatsapp';
import { Iniciales } from '../Iniciales';

/** The message with the link as it would be sent, and to which phone. */
export function VentanaWhatsapp({
  previa,
  cargando,
  enviando,
  abrirWa,
  confirmarWa,
  cerrar,
}: ReturnType<typeof useFirmaWhatsapp>) {
  // `visible` follows `previa` but the contents follow the last one, so the window does not go
  // blank while it closes.
  const ultima = useLastPresent(previa);
  // Until there is a first preview there is nothing to draw, not even a closed window.
  if (!ultima) return null;
  // `telefono` is the phone that the preview is for, and the chip with the same number is marked.
  // Any `bloqueo` other than null disables sending.
  const { nombre, telefono, telefonos, yaEnviado, preview, bloqueo } = ultima;
  // A single phone is in the header already, so chips appear from two up. They are disabled while
  // a preview loads or a message is sent, so the phone cannot change under a running request. A
  // phone shared with Ana and Luis adds "también Ana, Luis" to its chip. Loading replaces the
  // bubble alone; the header and the chips stay.
  return (
    <Ventana visible={previa !== null} label="Enviar por WhatsApp" onClose={cerrar}>
      <View style={styles.cabecera}>
        <Iniciales nombre={nombre} color="success" />
        <View style={styles.quien}>
          <Text strong>{nombre ?? 'Alumno'}</Text>
          <Text variant="caption" tone="muted" figures>
            {telefono || 'sin teléfono'}
          </Text>
        </View>
        <IconoWhatsApp size={28} color={signal.good} />
      </View>
      <ScrollView contentContainerStyle={styles.cuerpo}>
        {telefonos.length > 1
          ? telefonos.map((uno) => (
              <Chip
                key={uno.telefono}
                quiet
                selected={uno.telefono === telefono}
                disabled={cargando || enviando}
                onPress={() => abrirWa(uno.telefono)}
              >
                {unir(
                  uno.telefono,
                  uno.compartidoCon.length > 0 && `también ${uno.compartidoCon.join(', ')}`,
                )}
              </Chip>
            ))
          : null}
        {yaEnviado ? (
          <LineaAviso tone="warning">
            Ya enviado el {fechaHoraCortaMadrid(yaEnviado, ', ')}. Volver a enviar renueva el enlace 24 h.
          </LineaAviso>
        ) : null}
        <TituloSeccion capitals>Vista previa</TituloSeccion>
        <View style={styles.burbuja}>{cargando ? <Cargando /> : <Text>{preview}</Text>}</View>
      </ScrollView>
      <View style={styles.pie}>
        {bloqueo ? <LineaAviso tone="danger">{bloqueo}</LineaAviso> : null}
        {/* While another phone's preview loads, the link would still go to the former one. */}
        <Button
          size="lg"
          disabled={bloqueo !== null || !telefono || cargando}
          loading={enviando}
          onPress={confirmarWa}
        >
          Enviar
        </Button>
        <Button variant="ghost" onPress={cerrar}>
          Cancelar
        </Button>
      </View>
    </Ventana>
  );
}

/**
 * `quien` takes the free width and pushes the WhatsApp icon to the far edge. `pie` lies outside
 * the scrolling part, so a long message does not carry the buttons away.
 */
const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  quien: { flex: 1 },
  cuerpo: { gap: space.s, paddingHorizontal: space.l },
  burbuja: { padding: space.m, borderRadius: radius.m, backgroundColor: tone.successSoft },
  pie: { gap: space.s, padding: space.l, paddingBottom: space.s },
});
