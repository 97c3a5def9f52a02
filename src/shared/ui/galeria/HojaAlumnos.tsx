/*
 * Filters a fixed list of a thousand made-up names by what is typed, inside a sheet. The search
 * text is the only state, and a tap on a row just closes the sheet without telling who was chosen.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Campo } from '../Campo';
import { Fila } from '../Fila';
import { Hoja } from '../Hoja';
import { Lista } from '../Lista';
import { Text } from '../Text';
import { space } from '../tokens';
import { Vacio } from '../Vacio';

/**
 * Built once, when the module loads. The names run from 'Alumno 1' to 'Alumno 1000' without
 * repeats, which lets the name itself be the row's key.
 */
const ALUMNOS = Array.from({ length: 1000 }, (_alumno, index) => `Alumno ${index + 1}`);

/** A long list in a sheet, with a search above it. */
export function HojaAlumnos({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const [busca, setBusca] = useState('');
  return (
    <Hoja visible={visible} onClose={onClose} titulo="Alumno" scroll={false}>
      <View style={{ paddingHorizontal: space.l, paddingBottom: space.s }}>
        <Campo label="Buscar" value={busca} onChangeText={setBusca} />
      </View>
      <Lista
        // Each search begins at the top.
        key={busca}
        data={ALUMNOS.filter((alumno) => alumno.includes(busca))}
        keyExtractor={(alumno) => alumno}
        gap={space.s}
        vacio={<Vacio icon="search" titulo="Nadie se llama así" />}
        renderItem={({ item }) => (
          <Fila onPress={onClose}>
            <Text style={{ flex: 1 }}>{item}</Text>
          </Fila>
        )}
      />
    </Hoja>
  );
}
