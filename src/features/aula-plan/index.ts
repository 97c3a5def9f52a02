export { labelDe } from './rules/opciones';
