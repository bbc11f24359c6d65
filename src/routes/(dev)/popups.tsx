export { PopupsScreen as default } from '@/components/popup-workbench/PopupsScreen';
