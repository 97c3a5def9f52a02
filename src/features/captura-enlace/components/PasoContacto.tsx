/*
 * Asks for a phone number and an email address, then offers to send everything. The step holds no
 * state: the values come from datos, each keystroke goes up as a partial change through onCambio,
 * and the parent passes the new datos back down. While ocupado is true the fields and both buttons
 * are shut.
 */
import { View } from 'react-native';

import { antePunto } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';

import type { AvisoCaptura, DatosCaptura } from '../types';
import { Aviso, Boton, Cabecera, CampoTexto, Columna, estilos } from './kit';

interface PasoContactoProps {
  datos: DatosCaptura;
  oficina: string;
  ocupado: boolean;
  aviso: AvisoCaptura | null;
  /**
   * Names of fields to mark. Only telefono and email have an effect in this step.
   */
  camposError: string[];
  onCambio: (cambio: Partial<DatosCaptura>) => void;
  onEnviar: () => void;
  onVolver: () => void;
}

/** How the office reaches the person, and the way to hand everything in. */
export function PasoContacto({
  datos,
  oficina,
  ocupado,
  camposError,
  onCambio,
  ...props
}: PasoContactoProps) {
  // Builds the props that both inputs share, keyed by the name of the field in datos. A null value
  // is shown as an empty input.
  const campo = (nombre: 'telefono' | 'email') => ({
    valor: String(datos[nombre] ?? ''),
    // What is written while the data are on their way would never arrive.
    editable: !ocupado,
    falta: camposError.includes(nombre),
    // Blank text is stored as null, so a field of spaces counts as not given. Other text is kept
    // exactly as typed, outer spaces included; trimming it here would swallow the space before the
    // next word.
    onChange: (texto: string) => onCambio({ [nombre]: texto.trim() ? texto : null }),
  });
  return (
    <Columna>
      <Cabecera
        titulo="¿Cómo te avisamos?"
        subtitulo={`${oficina} usará estos datos para contarte cómo va lo tuyo.`}
      />
      <View style={estilos.tarjeta}>
        <CampoTexto
          etiqueta="Teléfono móvil"
          placeholder="600 000 000"
          keyboardType="phone-pad"
          autoComplete="tel"
          {...campo('telefono')}
        />
        <CampoTexto
          etiqueta="Correo electrónico"
          placeholder="nombre@ejemplo.es"
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          {...campo('email')}
        />
        <Text style={estilos.parrafo}>
          {`Al enviar, tus datos llegan directamente a ${antePunto(oficina)}. No se guarda nada en este móvil.`}
        </Text>
      </View>
      {props.aviso ? <Aviso {...props.aviso} /> : null}
      <Boton
        texto="Enviar mis datos"
        icono="send"
        variante="confirmar"
        cargando={ocupado}
        onPress={props.onEnviar}
      />
      <Boton
        texto="Volver a revisar"
        variante="secundario"
        deshabilitado={ocupado}
        onPress={props.onVolver}
      />
    </Columna>
  );
}
