import { useLocalSearchParams } from 'expo-router';

/** The route's parameters, each as one text: a list has its entries joined by commas. */
export function useSearchRouteParams(): Record<string, string | undefined> {
  const params = useLocalSearchParams();
  return Object.fromEntries(Object.entries(params).map(([name, value]) => [name, value?.toString()]));
}
