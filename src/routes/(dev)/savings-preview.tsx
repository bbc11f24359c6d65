export { SavingsPreview as default } from '@/components/popup-workbench/SavingsPreview';
