import './src/startup';
import 'expo-router/entry';
