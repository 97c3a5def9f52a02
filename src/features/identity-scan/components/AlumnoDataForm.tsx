/*
 * Shows an identity record as a controlled form. The record lives in the parent: an edit goes
 * through `conCampo` to `onChangeData`, and the fields show it once the parent passes it back as
 * `data`. The state kept here is which date the calendar edits and whether it is open. `texto` and
 * `fecha` build the props that tie a field to its place in the record. What is still missing is
 * worked out anew on each render; it both disables the save button and gives the notice above it.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { juntar } from '@/shared/format/texto';
import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Campo, type CampoProps } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { space } from '@/shared/ui/theme/tokens';

import { conCampo } from '../rules/conCampo';
import type { DocumentoLeido } from '../types';
import { CampoFecha } from './CampoFecha';
import { Retrato } from './Retrato';
import { SelectorFechaModal } from './SelectorFechaModal';

interface AlumnoDataFormProps {
  data: DocumentoLeido;
  /** Gets the record with each edit and gives it back as `data`. */
  onChangeData: (data: DocumentoLeido) => void;
  /**
   * Takes no argument: the parent saves the record it already holds from the last `onChangeData`.
   */
  onSave: () => void;
  onCancel: () => void;
  /**
   * Shows the save button as loading, disables Cancel and is handed to `Quieto`, which wraps the
   * sections.
   */
  isSaving: boolean;
  /** The document was photographed and is read later: its number is enough. */
  docMode?: boolean;
  ctaLabel?: string;
  /** Stands between the header and the first section. */
  extra?: ReactNode;
}

/**
 * The keys are the record's date fields that the calendar can edit, the values its titles. The
 * types below derive from the keys, so a further date starts with an entry here.
 */
const FECHAS = { fechaNacimiento: 'Fecha de nacimiento', fechaCaducidad: 'Fecha de caducidad' } as const;

/**
 * The fields that are typed in. Type and sex have pills and the two dates have the calendar, so
 * they stay out of this union.
 */
type CampoTexto =
  | 'numero'
  | 'nombre'
  | 'apellido1'
  | 'apellido2'
  | 'nacionalidad'
  | 'direccion'
  | 'localidad'
  | 'provincia'
  | 'codigoPostal';

/**
 * Spaces alone do not count as filled: '  ' trims to '' and gives false, as does a missing value.
 */
const lleno = (texto: string | undefined) => Boolean(texto?.trim());

/** Checks and completes a person's identity data, whether a document was read or not. */
export function AlumnoDataForm({
  data,
  onChangeData,
  onSave,
  onCancel,
  isSaving,
  docMode = false,
  ctaLabel = 'Guardar datos',
  extra,
}: AlumnoDataFormProps) {
  // One calendar serves both dates, so the field is kept beside the flag. Closing changes the flag
  // alone, and the title and value stay those of the field last opened.
  const [calendario, setCalendario] = useState({
    campo: 'fechaNacimiento' as keyof typeof FECHAS,
    visible: false,
  });
  const cerrarCalendario = () => setCalendario({ ...calendario, visible: false });

  // Gives a text field its value and handler, to be spread into `Campo`. A missing value becomes
  // '' so that the input stays controlled. Props written after the spread win, as `autoCapitalize`
  // does for the nationality, which asks for a capitals keyboard but stores the text as typed.
  const texto = (
    campo: CampoTexto,
    mayusculas = false,
  ): Pick<CampoProps, 'value' | 'onChangeText' | 'autoCapitalize' | 'autoCorrect'> => ({
    value: data[campo] ?? '',
    // An Android keyboard that corrects words writes letters twice when they turn into capitals.
    ...(mayusculas && { autoCapitalize: 'characters', autoCorrect: false }),
    // Each edit starts from the `data` of the current render. The parent must therefore pass the
    // new record back before the next edit, or the later one is built without the earlier.
    onChangeText: (escrito) =>
      onChangeData(conCampo(data, campo, mayusculas ? escrito.toUpperCase() : escrito)),
  });
  const fecha = (campo: keyof typeof FECHAS) => ({
    valor: data[campo],
    soloLectura: docMode,
    // Sets the field and the flag in one update, so the calendar never opens with the title or
    // value of the other date.
    onPress: () => setCalendario({ campo, visible: true }),
  });
  // Above the keyboard of a small phone, the footer with its notice would leave room for one field.
  const escribiendo = useTecladoAbierto();
  // Holds the first missing item as a message, or false when nothing is missing. With both name
  // and first surname blank it is 'Falta el nombre'; once the name is filled it becomes 'Falta el
  // primer apellido'. In `docMode` the number alone decides; outside it the number may stay empty.
  const falta = docMode
    ? !lleno(data.numero) && 'Falta el número de documento'
    : (!lleno(data.nombre) && 'Falta el nombre') || (!lleno(data.apellido1) && 'Falta el primer apellido');

  return (
    <>
      <Pantalla
        contentStyle={styles.formulario}
        footer={
          <View style={styles.pie}>
            {docMode && !escribiendo ? (
              <Text variant="caption" tone="muted">
                Documento capturado. Basta con el nº de documento y el centro; el resto se completará al
                procesar las fotos.
              </Text>
            ) : null}
            <MotivoApagado motivo={falta || null} />
            <Button
              size="lg"
              icon="arrow-right"
              disabled={Boolean(falta)}
              loading={isSaving}
              onPress={onSave}
            >
              {ctaLabel}
            </Button>
            <Button size="lg" variant="ghost" disabled={isSaving} onPress={onCancel}>
              Cancelar
            </Button>
          </View>
        }
      >
        <Cabecera data={data} />
        <Quieto value={isSaving}>
          {extra}
          <Seccion titulo="Documento">
            <Fila>
              <Etiqueta silent label="Tipo">
                <Pastillas
                  label="Tipo"
                  options={[
                    ['DNI', 'DNI'],
                    ['NIE', 'NIE'],
                  ]}
                  value={data.tipo}
                  onChange={(tipo) => onChangeData(conCampo(data, 'tipo', tipo))}
                />
              </Etiqueta>
              <Campo
                label="Numero"
                placeholder="12345678A"
                maxLength={data.tipo === 'PASAPORTE' ? 15 : 9}
                {...texto('numero', true)}
              />
            </Fila>
          </Seccion>
          <Seccion titulo="Datos personales">
            <Campo label="Nombre" placeholder="Nombre" {...texto('nombre', true)} />
            <Fila>
              <Campo label="Apellido 1" placeholder="Primer apellido" {...texto('apellido1', true)} />
              <Campo label="Apellido 2" placeholder="Segundo apellido" {...texto('apellido2', true)} />
            </Fila>
            <Fila>
              <Etiqueta silent label="Sexo">
                <Pastillas
                  label="Sexo"
                  options={[
                    ['M', 'Hombre'],
                    ['F', 'Mujer'],
                  ]}
                  value={data.sexo}
                  onChange={(sexo) => onChangeData(conCampo(data, 'sexo', sexo))}
                />
              </Etiqueta>
              <Campo
                label="Nacionalidad"
                placeholder="ESP"
                {...texto('nacionalidad')}
                autoCapitalize="characters"
              />
            </Fila>
            <Fila minimo={ANCHO_FECHA}>
              <CampoFecha label="Fecha nacimiento" {...fecha('fechaNacimiento')} />
              <CampoFecha label="Fecha caducidad" {...fecha('fechaCaducidad')} />
            </Fila>
          </Seccion>
          <Seccion titulo="Direccion">
            <Campo label="Direccion" placeholder="Calle, numero, piso..." {...texto('direccion')} />
            <Fila>
              <Campo label="Localidad" placeholder="Ciudad" {...texto('localidad')} />
              <Campo label="Provincia" placeholder="Provincia" {...texto('provincia')} />
            </Fila>
            <Fila>
              <Campo
                label="Codigo postal"
                placeholder="31000"
                keyboardType="number-pad"
                maxLength={5}
                {...texto('codigoPostal')}
              />
              <View />
            </Fila>
          </Seccion>
        </Quieto>
      </Pantalla>
      <CadaApertura visible={calendario.visible}>
        <SelectorFechaModal
          visible={calendario.visible}
          titulo={FECHAS[calendario.campo]}
          valor={data[calendario.campo]}
          porDelante={calendario.campo === 'fechaCaducidad' ? 10 : 0}
          onCerrar={cerrarCalendario}
          onElegir={(dia) => {
            // Closing keeps `campo`, and this closure still has the `calendario` of its own
            // render, so the chosen day goes to the field that was opened.
            cerrarCalendario();
            onChangeData(conCampo(data, calendario.campo, dia));
          }}
        />
      </CadaApertura>
    </>
  );
}

/**
 * Reads the same record as the fields, so the name and number at the top follow the typing.
 */
function Cabecera({ data }: { data: DocumentoLeido }) {
  const nombre = juntar(' ', data.nombre, data.apellido1);
  // A photo file wins over embedded data. The base64 text gets its data URI prefix only when there
  // is some, so an empty one does not turn into a broken image address.
  const foto = data.fotoUri ?? (data.fotoBase64 && `data:image/jpeg;base64,${data.fotoBase64}`);
  return (
    <View style={styles.cabecera}>
      <View style={styles.celda}>
        <Text variant="title" tone={nombre ? 'ink' : 'muted'}>
          {nombre || 'Nueva persona'}
        </Text>
        {data.numero ? (
          <Text tone="muted" figures>
            {data.numero}
          </Text>
        ) : null}
      </View>
      <Retrato uri={foto} ancho={72} />
    </View>
  );
}

const Seccion = ({ titulo, children }: { titulo: string; children: ReactNode }) => (
  <View style={styles.seccion}>
    <TituloSeccion capitals>{titulo}</TituloSeccion>
    {children}
  </View>
);

/** Two fields side by side, or one below the other where each would get less than `minimo`. */
function Fila({ minimo = 0, children }: { minimo?: number; children: [ReactNode, ReactNode] }) {
  // The basis grows with the system font size, since larger text needs more room. With a `minimo`
  // of 150 and a font scale of 1.2 each cell asks for 180, and the second one wraps once 360 plus
  // the gap no longer fits. With the default 0 both cells stay side by side and share the width
  // equally.
  const celda = [styles.celda, { flexBasis: minimo * useWindowDimensions().fontScale }];
  return (
    <View style={styles.fila}>
      <View style={celda}>{children[0]}</View>
      <View style={celda}>{children[1]}</View>
    </View>
  );
}

/**
 * Greatest width of the form and of its footer; the form's limit adds a gutter on each side.
 */
const ANCHO = 608;
/** A whole date beside its calendar. */
const ANCHO_FECHA = 150;

/**
 * `minWidth: 0` lets a cell shrink below the width of its content, so a long text cannot push its
 * neighbour out of the row.
 */
const styles = StyleSheet.create({
  formulario: { maxWidth: ANCHO + 2 * gutter, gap: space.xl },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  seccion: { gap: space.m },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  celda: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  pie: { alignSelf: 'center', width: '100%', maxWidth: ANCHO, gap: space.s },
});
