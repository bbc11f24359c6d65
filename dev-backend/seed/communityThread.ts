export const LONG_THREAD_TITLE = 'What is the best thing you ever bought on sale?';

/** Oldest first. "> " answers the comment before it, "! " was reported twice, and the empty one was removed. */
export const longThread = `A cast iron pan. Twelve years and counting.
> Mine was my grandmother's.
> How do you keep it from rusting?
Wool socks, at half price in May.
A rice cooker. I laughed at them for years.
> Which size for two people?
Rechargeable batteries, by the dozen.
A second phone charger for the kitchen.
The cheapest electric toothbrush there was.
> They all clean the same, my dentist says.
Blackout curtains. I sleep an hour longer.
A label maker, against my will.
Refurbished laptop, three years old now and fine.
> Did it come with a warranty?
> Twelve months, and I never needed it.
A bicycle pump with a gauge.
Glass containers instead of plastic.
A library card. Hard to beat the price.
> Best answer so far.
Noise cancelling headphones for the train.
A proper can opener.
Snow boots, bought in July.
> I do the same with fans in December.
A drying rack. The dryer has been off since.
Smart plugs for the lamps nobody can reach.
A kitchen scale, which made me a better baker.
The big bag of coffee beans.
> Freeze half of it.
A head torch. You never know until you have one.
Linen sheets from the clearance corner.
A used sewing machine.
> What do you make with it?
> Mostly shorter trousers.
An umbrella that survives wind.
A monitor arm, and with it half a desk.
Price history helped me wait: example.com/history
A dish brush with a soap tank.
! Send me a message and I will double your savings.
A thermos that keeps its promise.

> That is a shame, it was a good tip.
> Agreed, I bought one because of it.
A water filter. No more carrying bottles.
> How often do you change the cartridge?
Board games for rainy Sundays.`.split('\n');
