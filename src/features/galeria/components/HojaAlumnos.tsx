/*
 * Puts a thousand generated names in a sheet to try a long list under a search field. Typing
 * narrows the list, and pressing a row only closes the sheet, without passing the chosen name on.
 * The sheet is told not to scroll, which leaves scrolling to the list.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Lista } from '@/shared/ui/screen/Lista';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

/**
 * The index starts at 0, so the names run from 'Alumno 1' to 'Alumno 1000'. They are unique, as
 * keyExtractor needs.
 */
const ALUMNOS = Array.from({ length: 1000 }, (_alumno, index) => `Alumno ${index + 1}`);

/** A long list in a sheet, with a search above it. */
export function HojaAlumnos({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  // Matches anywhere in the name: '99' keeps 'Alumno 99', 'Alumno 199' and 'Alumno 990', among
  // others.
  const [busca, setBusca] = useState('');
  return (
    <Hoja visible={visible} onClose={onClose} title="Alumno" scroll={false}>
      <View style={{ paddingHorizontal: space.l, paddingBottom: space.s }}>
        <Campo label="Buscar" value={busca} onChangeText={setBusca} />
      </View>
      <Lista
        // Each search begins at the top.
        key={busca}
        data={ALUMNOS.filter((alumno) => alumno.includes(busca))}
        keyExtractor={(alumno) => alumno}
        gap={space.s}
        empty={<Vacio icon="search" title="Nadie se llama así" />}
        renderItem={({ item }) => (
          <Fila onPress={onClose}>
            <Text style={{ flex: 1 }}>{item}</Text>
          </Fila>
        )}
      />
    </Hoja>
  );
}
