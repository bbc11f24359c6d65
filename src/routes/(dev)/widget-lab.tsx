export { WidgetLabScreen as default } from '@/components/popup-workbench/WidgetLabScreen';
