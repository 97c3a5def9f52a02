export { CompletarDatos as default } from '@/features/aula/base/screens/CompletarDatos';
