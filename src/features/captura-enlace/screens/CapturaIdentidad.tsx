/*
 * Draws the data capture for one link token, one step at a time. useCaptura holds the state and
 * captura.paso chooses the screen: UnaCaptura deals with loading, closed and sent itself and
 * leaves the steps in between to Paso. The steps are given their values from captura and report
 * back through the functions of flujo. Final is the common layout of the two endings, closed and
 * sent.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { antePunto } from '@/shared/format/texto';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { KeyboardSpace } from '@/shared/ui/screen/KeyboardSpace';

import { Boton, Cabecera, Cargando, Columna, estilos, VERDE } from '../components/kit';
import { PasoChip } from '../components/PasoChip';
import { PasoConsentimiento } from '../components/PasoConsentimiento';
import { PasoContacto } from '../components/PasoContacto';
import { PasoFotos } from '../components/PasoFotos';
import { PasoRevision } from '../components/PasoRevision';
import { useCaptura } from '../hooks/useCaptura';

interface CapturaIdentidadProps {
  token: string;
  /** Leaves the capture; without it the last screens have no way out. */
  onSalir?: () => void;
}

/** A person hands their identity data to the office that sent them the link. Nobody needs to be signed in. */
export function CapturaIdentidad(props: CapturaIdentidadProps) {
  // Nothing of one person's capture may reach the next one's.
  return <UnaCaptura key={props.token} {...props} />;
}

/**
 * Lives as long as its token: the key set by CapturaIdentidad changes with the token, so React
 * discards this instance with its hooks and mounts a new one instead of updating it.
 */
function UnaCaptura({ token, onSalir }: CapturaIdentidadProps) {
  const { bottom } = useSafeAreaInsets();
  const flujo = useCaptura(token);
  const { captura } = flujo;
  // True only in the review and contact steps. Leaving during consent, chip or photos, or after
  // sending, does not meet the condition.
  useAvisoAlSalir(() => captura.paso === 'revision' || captura.paso === 'contacto', {
    title: '¿Salir sin enviar tus datos?',
    text: 'No se guardan en este móvil: tendrás que empezar otra vez.',
  });

  if (captura.paso === 'cargando')
    return (
      <View style={estilos.pantalla}>
        <Cargando texto="Abriendo…" />
      </View>
    );
  // The retry button depends on reintentable and the close button on onSalir. With neither, the
  // person sees just the reason for the closure.
  if (captura.paso === 'cerrada')
    return (
      <Final icono="alert-circle" color="#f59e0b" titulo="No se puede continuar" texto={captura.motivoCierre}>
        {captura.reintentable ? <Boton texto="Reintentar" onPress={flujo.reabrir} /> : null}
        {onSalir ? <Boton texto="Cerrar" variante="secundario" onPress={onSalir} /> : null}
      </Final>
    );
  // Must stay below the loading and closed returns, where contexto may still be null. The
  // assertion checks nothing at run time, so a step that gets this far without a context would
  // throw here.
  const { oficina } = captura.contexto!;
  // Only data read from the chip are announced as final. With 'ia' or 'tecleado' the text says
  // that the office will look at them.
  if (captura.paso === 'enviado')
    return (
      <Final
        icono="check-circle"
        color={VERDE}
        titulo="¡Listo!"
        texto={
          captura.garantia === 'chip'
            ? `Tus datos ya están en ${antePunto(oficina)}. No tienes que hacer nada más.`
            : `Tus datos han llegado a ${antePunto(oficina)}. Los revisarán en un momento.`
        }
      >
        {onSalir ? <Boton texto="Cerrar" onPress={onSalir} /> : null}
      </Final>
    );
  // The frame around the steps stays mounted while Paso swaps its content. SegundoToque is keyed
  // by the step, so going from 'fotos' to 'revision', for example, mounts a fresh one.
  return (
    <KeyboardSpace style={estilos.pantalla}>
      <Paso flujo={flujo} oficina={oficina} />
      <Text variant="caption" style={[estilos.pie, { paddingBottom: bottom + 12 }]}>
        Tus datos no se guardan en este móvil.
      </Text>
      <SegundoToque key={captura.paso} />
    </KeyboardSpace>
  );
}

/**
 * Tries the steps in turn and falls through to the contact form. A step value with no branch of
 * its own would therefore show that form, and so would 'consentimiento' without a context, so a
 * new step needs its branch above the last return.
 */
function Paso({ flujo, oficina }: { flujo: ReturnType<typeof useCaptura>; oficina: string }) {
  const { captura } = flujo;
  const { paso, contexto, datos, aviso, camposError, ocupado } = captura;
  // The consent step takes a plain error text, so a notice of type 'ok' or 'info' is dropped here,
  // while the photo, review and contact steps receive the whole notice with its type.
  if (paso === 'consentimiento' && contexto)
    return (
      <PasoConsentimiento
        contexto={contexto}
        ocupado={ocupado}
        error={aviso?.tipo === 'error' ? aviso.texto : undefined}
        onAceptar={() => void flujo.aceptar()}
      />
    );
  if (paso === 'chip')
    return <PasoChip onLeido={flujo.chipLeido} onIrAFotos={flujo.irAFotos} onTeclear={flujo.teclear} />;
  if (paso === 'fotos')
    return (
      <PasoFotos
        fotos={captura.fotos}
        subiendo={captura.subiendo}
        aviso={aviso}
        onFoto={flujo.fotoHecha}
        onContinuar={flujo.irARevision}
        onTeclear={flujo.teclear}
        onVolverAlChip={flujo.irAlChip}
      />
    );
  if (paso === 'revision')
    return (
      <PasoRevision
        datos={datos}
        garantia={captura.garantia}
        aviso={aviso}
        camposError={camposError}
        onCambio={flujo.cambiar}
        onContinuar={flujo.revisionHecha}
      />
    );
  return (
    <PasoContacto
      datos={datos}
      oficina={oficina}
      ocupado={ocupado}
      aviso={aviso}
      camposError={camposError}
      onCambio={flujo.cambiar}
      onEnviar={() => void flujo.enviar()}
      onVolver={flujo.volverARevisar}
    />
  );
}

/**
 * The children are the buttons under the text; null leaves the ending without any.
 */
interface FinalProps {
  icono: NombreIcono;
  color: string;
  titulo: string;
  texto: string;
  children: React.ReactNode;
}

function Final({ icono, color, titulo, texto, children }: FinalProps) {
  return (
    <View style={estilos.pantalla}>
      <Columna>
        <View style={estilos.icono}>
          <Icono name={icono} size={64} color={color} />
        </View>
        <Cabecera titulo={titulo} subtitulo={texto} />
        {children}
      </Columna>
      <SegundoToque />
    </View>
  );
}
