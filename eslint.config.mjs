import expo from 'eslint-config-expo/flat.js';
import reactNative from 'eslint-plugin-react-native';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from '@typescript-eslint/eslint-plugin';

import noPrintedZero from './scripts/lint/noPrintedZero.mjs';
import rooms from './scripts/lint/rooms.mjs';

const kovri = { rules: { rooms, 'no-printed-zero': noPrintedZero } };

export default defineConfig([
  globalIgnores([
    'node_modules',
    'dist*',
    'android',
    'ios',
    '.expo',
    'test-results',
    '**/*.d.ts',
    '**/*.json',
  ]),
  expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    plugins: { '@typescript-eslint': tseslint, kovri, 'react-native': reactNative },
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname } },
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'import/no-cycle': 'error',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['**/*.test.ts', '**/*.test.tsx'],
    rules: { 'kovri/rooms': 'error' },
  },
  {
    // A phone shows one modal window at a time, and a browser shows no stock alert.
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/shared/ui/Capa.tsx', 'src/shared/ui/preguntar.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Modal'],
              message: 'Use "@/shared/ui/Hoja", or "@/shared/ui/Capa" for a full screen.',
            },
            { name: 'react-native', importNames: ['Alert'], message: 'Use "@/shared/ui/dialogos".' },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.tsx'],
    rules: {
      'kovri/no-printed-zero': 'error',
      'react-native/no-raw-text': ['error', { skip: ['Texto', 'Text', 'Button', 'Boton', 'Animated.Text'] }],
    },
  },
  {
    // The type service answers for one platform at a time; both halves of a device service are read by `npm run types`.
    files: ['e2e/**/*.ts'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
]);
