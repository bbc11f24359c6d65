export { CollectionScreen as default } from '@/components/collections/CollectionScreen';
