/*
 * Shows everything collected so far in editable fields, the person on one card and the address on
 * another. The list of fields and the way they map to the data come from the rules modules; this
 * step draws them and sends each edit up through onCambio. It keeps no copy of its own, so what is
 * on screen is what datos holds. Continuing is not blocked by marked fields, and the parent
 * decides what happens then.
 */
import { StyleSheet, View } from 'react-native';

import { conSeparadores } from '@/shared/format/fechaEscrita';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space } from '@/shared/ui/theme/tokens';

import { type CampoRevision, camposPersona, campoVisible, DOMICILIO } from '../rules/camposRevision';
import { camposIncompletos, conDomicilio, domicilioDe } from '../rules/datos';
import type { AvisoCaptura, DatosCaptura, Garantia } from '../types';
import { Aviso, Boton, Cabecera, CampoTexto, Columna, estilos } from './kit';

interface PasoRevisionProps {
  datos: DatosCaptura;
  /**
   * Only the value chip brings out the badge saying that the data were read from the card.
   */
  garantia: Garantia;
  aviso: AvisoCaptura | null;
  camposError: string[];
  onCambio: (cambio: Partial<DatosCaptura>) => void;
  onContinuar: () => void;
}

/** Everything that will be handed in, to be corrected. */
export function PasoRevision({
  datos,
  garantia,
  aviso,
  camposError,
  onCambio,
  onContinuar,
}: PasoRevisionProps) {
  // Joins the gaps found here with the fields named by the parent, then turns each name into that
  // of the input where it is shown. A name may occur twice without harm, as the list is only
  // searched.
  const marcados = [...camposIncompletos(datos), ...camposError].map(campoVisible);

  // Draws one field from its description. The settings in entrada are spread after the defaults,
  // so a field can replace the capitals or the autocorrection, but its onChange cannot be
  // replaced.
  function campo({ campo: nombre, etiqueta, entrada, fecha }: CampoRevision) {
    // The address line is a single input over data kept in another form: domicilioDe composes the
    // text and conDomicilio turns an edit back into changes. Other fields are read and written
    // under their own name.
    const enLinea = nombre === 'domicilio_linea';
    return (
      <CampoTexto
        key={nombre}
        etiqueta={etiqueta}
        valor={enLinea ? domicilioDe(datos) : String(datos[nombre] ?? '')}
        falta={marcados.includes(nombre)}
        autoCapitalize="characters"
        autoCorrect={false}
        {...entrada}
        onChange={(escrito) => {
          // Separators are put in before the test for blanks, so what is tested is the text that
          // will be stored.
          const texto = fecha ? conSeparadores(escrito, fecha) : escrito;
          // A cleared field becomes null and not an empty text, the same rule as in the contact
          // step.
          const valor = texto.trim() ? texto : null;
          onCambio(enLinea ? conDomicilio(valor) : { [nombre]: valor });
        }}
      />
    );
  }

  return (
    <Columna>
      <Cabecera
        titulo="Revisa tus datos"
        subtitulo="Corrige lo que no cuadre. Solo se guardan estos datos, nada más."
      />
      {garantia === 'chip' ? (
        <View style={styles.chip}>
          <Icono name="shield" size={16} color="#166534" />
          <Text variant="caption" strong tone="success">
            Leído del chip de tu DNI
          </Text>
        </View>
      ) : null}
      <View style={estilos.tarjeta}>{camposPersona(datos).map(campo)}</View>
      <View style={estilos.tarjeta}>
        <Text style={estilos.tituloTarjeta}>Domicilio</Text>
        {DOMICILIO.map(campo)}
      </View>
      {aviso ? <Aviso {...aviso} /> : null}
      <Boton texto="Continuar" icono="arrow-right" onPress={onContinuar} />
    </Columna>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.l,
    backgroundColor: '#dcfce7',
  },
});
