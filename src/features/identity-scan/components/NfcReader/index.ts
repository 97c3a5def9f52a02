export { NfcReader } from './NfcReader';
