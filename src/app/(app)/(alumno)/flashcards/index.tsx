export { FlashcardsScreen as default } from '@/features/aula/flashcards/screens/FlashcardsScreen';
