export { CompletarDatos as default } from '@/features/aula/screens/CompletarDatos';
